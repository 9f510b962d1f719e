using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Who is there already, and how long until the battle begins.</summary>
public class PanelWaiting : Panel
{
    /// <summary>Players in the room.</summary>
    public Text? count;

    /// <summary>Seconds to the start.</summary>
    public Text? timer;

    public SceneObject? timerPanel;

    /// <summary>Here stands a mark for each of them.</summary>
    public Transform? marks;

    private int _shown;

    private static bool IsCounting => ExtensionsBase.Instance<GameRules>(StaticType.GameRules)?.Processor?.Phase == GamePhase.WaitingForStart;

    private static int Players => ExtensionsBase.Instance<IConnector>(StaticType.Connector)?.PlayersCount ?? 0;

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.JoinRoom:
                Object.SetActive(true);
                ShowPlayers();
                break;
            case Message.Connected or Message.Disconnected:
                ShowPlayers();
                break;
            case Message.NetMessageReceive when parameters.Get<NetEvent>() == NetEvent.StartBattle:
                Hide();
                break;
            // Bots are called in by the same event, before the seconds count.
            case Message.NetMessageReceive when parameters.Get<NetEvent>() == NetEvent.PrepareToStartBattle && IsCounting:
                timerPanel?.SetActive(true);
                timer?.Value = DeviceText.Whole(parameters.Int());
                break;
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        Listen(StaticType.NetEventsDispatcher);
        Hide();
    }

    private void Hide()
    {
        Object.SetActive(false);
        timerPanel?.SetActive(false);
    }

    private void ShowPlayers()
    {
        if (ExtensionsBase.Instance(StaticType.Connector) == null) return;
        count?.Value = DeviceText.Whole(Players);
        for (; marks != null && _shown < Players; _shown++) UIItemType.ItemWaiting.Create(marks);
    }
}
