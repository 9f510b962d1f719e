namespace Varnok.Engine;

/// <summary>A set of states of which one plays.</summary>
public sealed class ControllerLayer
{
    public string Name { get; set; } = "";

    /// <summary>The layer moves this bone and those that it carries: "chest" for what arms do while the legs walk. Empty: all.</summary>
    public string From { get; set; } = "";

    /// <summary>The layer's motion comes on top of the one below instead of replacing it.</summary>
    public bool Adds { get; set; }

    /// <summary>The first one plays at the start. One without a clip lets the layers below show.</summary>
    public Dictionary<string, ControllerState> States { get; set; } = [];

    /// <summary>Changes that are possible in every state; they go before the state's own.</summary>
    public List<ControllerChange> Always { get; set; } = [];

    internal ControllerState[] All { get; private set; } = [];

    internal int Find(int id) => Array.FindIndex(All, state => state.Id == id);

    internal void Bind(AnimatorController controller)
    {
        if (States.Count == 0) throw new ArgumentException($"the layer '{Name}' needs a state");
        All = [.. States.Values];
        foreach (var (name, state) in States) state.Bind(controller, this, name);
        foreach (var change in Always) change.Bind(controller, this);
    }
}

/// <summary>A clip, or several that are mixed by a parameter.</summary>
public sealed class ControllerState
{
    public AnimationClip? Clip { get; set; }

    /// <summary>Clips in the order of the values at which each plays alone.</summary>
    public List<BlendClip> Clips { get; set; } = [];

    /// <summary>The parameter that mixes the clips.</summary>
    public string By { get; set; } = "";

    public float Pace { get; set; } = 1;

    /// <summary>Tried in their order; the first that fits is taken.</summary>
    public List<ControllerChange> Changes { get; set; } = [];

    internal string Name { get; private set; } = "";
    internal int Id { get; private set; }
    internal int BySlot { get; private set; } = -1;

    internal void Bind(AnimatorController controller, ControllerLayer layer, string name)
    {
        (Name, Id) = (name, Animator.Id(name));
        if (Clip != null) Clips.Insert(0, new BlendClip { Clip = Clip });
        if (By.Length > 0) BySlot = controller.Slot(By);
        if (Clips.Count > 1 && By.Length == 0) throw new ArgumentException($"the state '{name}' has several clips and needs \"by\"");
        for (var i = 1; i < Clips.Count; i++)
            if (Clips[i].At <= Clips[i - 1].At) throw new ArgumentException($"the clips of '{name}' are not in order");
        foreach (var change in Changes) change.Bind(controller, layer);
    }
}

/// <summary>A clip at the value of the parameter at which it plays alone.</summary>
public sealed class BlendClip
{
    public required AnimationClip Clip { get; set; }
    public float At { get; set; }
}
