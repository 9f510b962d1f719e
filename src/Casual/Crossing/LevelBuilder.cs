using Varnok.Engine;

namespace Varnok.QUORLAND;

/// <summary>What a level of the pen switches on, or off.</summary>
public class LevelBuilding
{
    public string name = "";
    public bool enable = true;
    public SceneObject[] objects = [];
    public int level;
}

/// <summary>Shows the pen as far as it has grown.</summary>
public class LevelBuilder : VelmoreBase, ISubscriber
{
    /// <summary>So many letters have room between the house and the balloons.</summary>
    private const float LettersOnSign = 12;

    public LevelBuilding[] levels = [];
    public ReferenceGetter? dataEnclosure;

    /// <summary>Bears the name that the player has given the pen.</summary>
    public WorldText? sign;

    public ReferenceGetter? signText;

    private DataEnclosureTanvel? _record;
    private DataString? _name;
    private float _signSize;

    public override string Description { get; set; } = "";

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.ProfileLoaded) Init();
    }

    protected override void OnStart()
    {
        Listen(StaticType.ProfileCommon);
        _signSize = sign?.Size ?? 0;
        Init();
    }

    private void Init()
    {
        Unfollow();
        // Before the profile is loaded there is no record to ask for.
        if (dataEnclosure?.GetDatas<DataEnclosuresTanvel>()?.Contains(dataEnclosure.ReferenceId) == true) _record = dataEnclosure.GetData<DataEnclosureTanvel>();
        Follow(_record, OnChangeEnclosure);
        OnChangeEnclosure();
        if (_record == null || sign == null) return;
        _name = signText?.GetData<DataString>();
        Follow(_name, WriteName);
        WriteName();
    }

    /// <summary>A longer name is written smaller.</summary>
    private void WriteName()
    {
        sign?.Value = _name?.Value ?? "";
        sign?.Size = _signSize * Math.Min(1, LettersOnSign / Math.Max(1, sign.Value.Length));
    }

    /// <summary>Later levels may take away what earlier ones have put there.</summary>
    private void OnChangeEnclosure()
    {
        foreach (var building in levels.Where(building => building.level <= _record?.Level).OrderBy(static building => building.level))
            foreach (var item in building.objects) item.SetActive(building.enable);
    }
}
