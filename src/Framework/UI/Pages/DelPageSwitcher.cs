namespace Varnok;

/// <summary>A window that appears with the base page and stays until a battle or the choice of a mode begins. No game uses it.</summary>
public class DelPageSwitcher : Window
{
    public override string Description
    {
        get => $"[DelPageSwitcher] {this.GetName()}";
        set => Object.Name = value;
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.SetPage or Message.SignIn when parameters.Get<Page>() == Page.Base:
                Show(true);
                break;
            case Message.ToBattle or Message.ToGameMode:
                Show(false);
                break;
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        Listen(StaticType.UI);
    }
}
