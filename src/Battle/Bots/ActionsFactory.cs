using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Makes the actions of bots. A game that has more kinds puts its own factory in place of this one.</summary>
public class ActionsFactory : Component
{
    private static readonly PerWorld<ActionsFactory> Instance = new();

    /// <summary>The action described by the kind and its values, in any order; null without a factory or for a kind that it doesn't make.</summary>
    public static AIActionBase? CreateAction(params object?[] parameters) => Instance.Value.Exists() ? Instance.Value.Create(parameters) : null;

    public static AIActionBase CreateSearch(bool enemy, float time, AI ai) => new SearchAction(time, ai, enemy);

    public static AIActionBase CreateFollow(Transform? target, AI ai, float time) => new FollowAction(target, ai, time);

    public static AIActionBase CreateFollow(PController? target, AI ai, float time) => new FollowPController(target, ai, time);

    public virtual AIActionBase? Create(object?[] parameters)
    {
        if (parameters.Get<AI>() is not { } owner) return null;
        return parameters.Get<AIAction>() switch
        {
            AIAction.Rest => new RestAction(parameters.Get<float>(), owner),
            AIAction.Movement => new MovementAction(parameters.Get<Vector3>(), parameters.Get<float>(), owner),
            AIAction.Patrol when parameters.Get<Way>() is { } way => new PatrolAction(way, owner, parameters.Get<int>(), parameters.Get<bool>()),
            AIAction.Follow => new FollowAction(parameters.Get<Transform>(), owner, parameters.Get<float>()),
            AIAction.Search => new SearchAction(parameters.Get<float>(), owner, parameters.Get<bool>()),
            _ => null,
        };
    }

    protected override void OnCreate()
    {
        Object.SurviveScenes();
        Instance.Value = this;
    }
}
