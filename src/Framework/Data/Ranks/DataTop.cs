namespace Varnok;

/// <summary>The player's part in a leaderboard. A change of the score or of any member counts as a change of this record.</summary>
public class DataTop : Data<ReferenceTop>
{
    private const long Unranked = -1;

    private DataMembers _members = new();

    public DataTop() => _members.OnChangedCollection += Send;

    public bool Entered { get; set; }

    /// <summary>The place that the player was last shown; 0 means none was.</summary>
    public long LastPlace { get; set; }

    /// <summary>When the present period ends, in seconds since 1970.</summary>
    [NotSaved]
    public double End { get; set; }

    /// <summary>The last period whose reward was given.</summary>
    public long RewardedVersion { get; set; } = -1;

    /// <summary>The window for the reward waits to be opened.</summary>
    [NotSaved]
    public bool Show { get; set; }

    /// <summary>The place from 1 whose reward is due; none below that.</summary>
    public long RewardPlace { get; set; }

    public DataMembers Members
    {
        get => _members;
        set
        {
            _members.OnChangedCollection -= Send;
            _members = value;
            _members.OnChangedCollection += Send;
        }
    }

    /// <summary>The player's place from 0; -1 for none.</summary>
    public long Place => Members.Me?.Place ?? Unranked;

    /// <summary>How far the player has moved since the place was last shown; below 0 is a climb.</summary>
    public long Delta => LastPlace == 0 ? 0 : Place - LastPlace;

    public double Left => End - ExtensionMethods.CurrentTime();

    public override double Score => Reference?.DataScore?.Score ?? 0;

    public void SaveLastPlace()
    {
        LastPlace = Place;
        Send();
    }

    public void Enter()
    {
        Entered = true;
        Send();
    }

    protected override void OnCreated() => Entered = Reference!.entered;

    protected internal override void OnLoaded()
    {
        if (Reference?.DataScore is { } score) score.OnChangedItem += Send;
    }
}

/// <summary>The player's leaderboards.</summary>
public class DataTops() : DataCollection<DataTop>(ReferenceType.Tops);
