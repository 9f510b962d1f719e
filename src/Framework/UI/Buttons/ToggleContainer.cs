using Varnok.Engine;

namespace Varnok;

/// <summary>Toggles of which one is chosen. The choice is kept on this device and told to everybody.</summary>
public class ToggleContainer : UISender, ISubscriber
{
    /// <summary>All toggles below this object if none are named.</summary>
    public List<Toggle> toggles = [];

    public Message message = Message.None;

    /// <summary>Under which name the choice is kept.</summary>
    public SaveKey saveKey;

    private int _current;

    /// <summary>Where the choice is kept.</summary>
    protected SaveInt? Parameter { get; set; }

    /// <summary>Position of the chosen toggle.</summary>
    public int Current => _current;

    public virtual void Reaction(Message message, object?[] parameters) { }

    /// <summary>Takes over the toggles that are there now and their saved choice.</summary>
    public void ReInit()
    {
        if (toggles.Count == 0) toggles = Object.GetComponentsInChildren<Toggle>();
        var group = GetComponent<ToggleGroup>();
        for (var i = 0; i < toggles.Count; i++)
        {
            toggles[i].Group = group;
            if (toggles[i].GetComponent<ToggleReactor>() is { } reactor) (reactor.Container, reactor.Index) = (this, i);
        }

        Load();
    }

    public virtual void Load()
    {
        if (toggles.Count == 0) return;
        Parameter ??= new SaveInt(saveKey, 0);
        _current = Math.Clamp(Parameter.Load(0), 0, toggles.Count - 1);
        if (toggles[_current].IsOn) Select(_current);
        else toggles[_current].IsOn = true;
    }

    public virtual void Save()
    {
        Parameter ??= new SaveInt(saveKey, 0);
        Parameter.Value = _current;
        Parameter.Save();
    }

    /// <summary>A toggle went on; a position past the end means the last one.</summary>
    public void Select(int index)
    {
        if (toggles.Count == 0)
        {
            ColoredDebug.Log($"{Object.Name} [set toggles to array]", this, ["red"]);
            return;
        }

        index = Math.Min(index, toggles.Count - 1);
        if (toggles[index].IsOn) _current = index;
        Save();
        SelectToggle(_current);
    }

    public virtual void SelectToggle(int index) => Event(message, index);

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        if (ExtensionsBase.Instance<ISubscriber>(StaticType.UI) is { } hub) AddSubscriber(hub);
        ReInit();
    }
}
