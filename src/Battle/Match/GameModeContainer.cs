/*
 * Loads the mode files when a mode is first asked for, keeps them, and holds the one picked by a
 * ToBattle message from the UI in CurrentGameParameters.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>Knows the modes, and which one the player has chosen for the battle. Of two files for a mode the first counts.</summary>
public class GameModeContainer : StaticBehaviour
{
    public string gameModesPath = "Entities/Modes";

    private List<GameModeParameters>? _gameModes;

    public override StaticType StaticType => StaticType.GameModeContainer;

    public override string Description
    {
        get => "[GameModeContainer]";
        set => Object.Name = value;
    }

    public GameModeParameters? CurrentGameParameters { get; private set; }

    /// <summary>Chooses a mode.</summary>
    public GameModeParameters? GetGameModeParameters(GameMode mode)
    {
        _gameModes ??= World.Resources.LoadAll<GameModeParameters>(gameModesPath);
        // A mode without a file makes this null, so a failed choice also wipes the earlier one.
        CurrentGameParameters = _gameModes.Find(known => known.Mode == mode);
        if (CurrentGameParameters == null) Log.Error($"{Object.Name} not contains game mode: {mode}", this);
        return CurrentGameParameters;
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        // ToBattle with false leaves the last choice as it is.
        if (message == Message.ToBattle && parameters.Get<bool>()) GetGameModeParameters(parameters.Get<GameMode>());
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        if (ExtensionsBase.Instance<ISubscriber>(StaticType.UI) is { } hub) AddSubscriber(hub);
    }
}
