using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Change callbacks, called in the order in which they were added. One that fails is logged and the rest are called: a
/// broken view never stops a payment halfway.
/// </summary>
public sealed class Callbacks
{
    private Action[] _actions = [];

    public void Add(Action action) => _actions = [.. _actions, action];

    public void Remove(Action action)
    {
        var index = Array.LastIndexOf(_actions, action);
        if (index >= 0) _actions = [.. _actions[..index], .. _actions[(index + 1)..]];
    }

    public void Call()
    {
        foreach (var action in _actions)
        {
            try
            {
                action();
            }
            catch (Exception fault)
            {
                Log.Fault(fault, action.Target);
            }
        }
    }
}
