using Varnok.Engine;
using Varnok.INTERACTIVES;

namespace Varnok.UI;

/// <summary>The button over the object that can be used now. A tap on it does the same as the key.</summary>
public class InteractiveButtonContext : ItemContext, ISubscriber
{
    public Button? button;

    private static InteractiveContainer? Container => ExtensionsBase.Instance<InteractiveContainer>(StaticType.InteractiveContainer);

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.SetCurrentInteract) SetTarget(parameters.Get<Transform>());
    }

    protected override void OnCreate()
    {
        Container?.AddSubscriber(this);
        button?.Click += static () => Container?.UseCurrent();
        SetTarget(null);
    }
}
