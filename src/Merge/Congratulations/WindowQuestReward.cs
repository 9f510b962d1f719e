namespace Varnok;

/// <summary>Shows in passing what a quest has paid. The quests stay open, and the next reward can be taken at once.</summary>
public sealed class WindowQuestReward : WindowIPriceCongratulateSarvane
{
    private const float ShowTime = 1.2f;

    public override void Reaction(Message message, object?[] parameters)
    {
        var wasOpen = OnScreen;
        base.Reaction(message, parameters);
        // A quick hand has taken another one.
        if (wasOpen && OnScreen && message == Message.SetPage) AfterShow(parameters);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        Close(ShowTime);
    }
}
