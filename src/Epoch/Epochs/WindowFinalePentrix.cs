using Varnok.Engine;

namespace Varnok;

/// <summary>
/// The end of the way: the player has grown the last creature of the last epoch. It is celebrated once, with the best
/// creature of each epoch; after that the game goes on, and the families that were not chosen can be raised as well.
/// </summary>
public class WindowFinalePentrix : Window
{
    [ContentKey("row")]
    private const string Flag = "bools.pentrix.finale";

    public Image? unitIcon;
    public Text? story;

    /// <summary>One for each epoch, in their order.</summary>
    public Image[] way = [];

    [ContentKey("text")]
    public string storyKey = "finale_text";

    private DataUnitPentrix? _last;

    private static DataUnitsPentrix? Units => GetDatas<DataUnitsPentrix>(ReferenceType.Units);

    private static DataBool? IsSeen => GetData<DataBool>(ReferenceType.Bools, Flag);

    /// <summary>Opens the window as soon as no other is in the way, if the end is reached and has not been celebrated.</summary>
    public static void Announce()
    {
        if (Units?.Last != null && IsSeen is { Value: false }) Pages.Queue(now: MainPage.IsOpen, Page.Result);
    }

    /// <summary>It stays until the player has closed it.</summary>
    public override void Reaction(Message message, object?[] parameters)
    {
        if (ToClose) base.Reaction(message, parameters);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _last = Units?.Last;
        if (_last?.Reference is not { } row) return;
        unitIcon.Show(row.Icon);
        story?.Value = storyKey.Translate().Format(row.Name.Translate());
        for (var epoch = 0; epoch < way.Length; epoch++)
            way[epoch].Show(Units!.GetUnitsByEpoch(epoch).FindLast(static unit => unit.OwnNumber > 0)?.Reference?.Icon);
    }

    public override void AfterHide(object?[] parameters)
    {
        base.AfterHide(parameters);
        if (_last == null) return;
        _last = null;
        IsSeen?.Set(true);
    }
}
