using Varnok.Engine;

namespace Varnok.HASLOW;

/// <summary>Calls out how little time is left.</summary>
public class WindowTimeInformer : Window
{
    public Text? informerText;
    public int showTimeByDefault = 2;

    public override void Reaction(Message message, object?[] parameters)
    {
        var isNew = message == Message.SetPage && OnScreen;
        base.Reaction(message, parameters);
        if (isNew && OnScreen) Fill(parameters);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        Fill(parameters);
    }

    private void Fill(object?[] parameters)
    {
        if (informerText != null) (informerText.Value, informerText.Color) = ((parameters.Get<string>() ?? "").Translate(), parameters.Get<Color>());
        Close(parameters.Int() is >= 1 and var seconds ? seconds : showTimeByDefault);
    }
}

/// <summary>Shade that lies over the windows beside it: the edges darken while the last seconds are called out.</summary>
public class WindowZShadow : Window
{
    protected override void OnStart()
    {
        base.OnStart();
        Object.SetAsLastSibling();
    }
}
