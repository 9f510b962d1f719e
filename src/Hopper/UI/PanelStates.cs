/*
 * Keeps the present score, the best score and the gold counter on the screen and shows or hides
 * them as messages arrive. Init starts listening, and OnStart fills in the values and shows only
 * the best score. After that the update methods, handed to Follow, write the scores, while
 * Reaction decides which places are visible. The data records are looked up on first use and kept
 * in fields.
 */
using System.Collections;
using Varnok.Engine;

namespace Varnok.VENNIC;

/// <summary>Score and gold, over all screens. The present score shows during a run only.</summary>
public class PanelStates : UIBase, ISubscriber
{
    private const int PlaceOfGold = 3;
    private const int DigitsOfGold = 3;

    public SceneObject? curPointsPlace;
    public SceneObject? bestPointsPlace;
    public Text? curPoints;
    public Text? bestPoints;
    public Transform? resourceItemsPlacer;
    public SceneObject? bGImageGO;
    public string curPintsLongsId = "longs.score";
    public string bestPintsLongsId = "longs.score.best";
    public string resourceGoldId = "resources.gold";
    public string resourceStarsId = "resources.stars";
    public string resourceCrownsId = "resources.crowns";

    private readonly Dictionary<string, ItemResource> _items = [];
    private DataLong? _curPointsData;
    private DataLong? _bestPointsData;
    private DataResource? _starsAmountData;
    private DataResource? _crownsAmountData;

    /// <summary>
    /// While the lookup gives null nothing is kept, so the next read tries again.
    /// </summary>
    public DataResource? StarsAmountData => _starsAmountData ??= GetData<DataResource>(ReferenceType.Resources, resourceStarsId);

    public DataResource? CrownsAmountData => _crownsAmountData ??= GetData<DataResource>(ReferenceType.Resources, resourceCrownsId);

    public override void Init()
    {
        base.Init();
        Listen(StaticType.UI);
    }

    public void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.ToBattle:
                // Going to battle hides the best score, whereas a SetPage to a battle page shows
                // both scores.
                ShowPlaces(now: true, best: false);
                break;
            // A message that carries no page, or Page.None, leaves the places as they are.
            case Message.SetPage when parameters.Get<Page>() is var page and not Page.None:
                // These pages belong to the run and show the present score too; any other page
                // leaves only the best one.
                ShowPlaces(now: page is Page.Battle or Page.BattleContinue or Page.ComboInfo or Page.NewThing, best: true);
                break;
            case Message.HidePanels:
                // The flag says whether to hide, so it is turned round, and it switches the whole
                // panel rather than single places.
                Object.SetActive(!parameters.Get<bool>());
                break;
            case Message.PauseGame:
                Object.SetActive(!parameters.Get<bool>(1));
                break;
        }
    }

    public void UpdateData()
    {
        StartRoutine(AddGold());
        UpdateBest();
        UpdateCurrent();
    }

    public void UpdateBest()
    {
        // UpdateBest names itself as the callback, so a change of the record comes back here to
        // write the text and play the pulse.
        Follow(_bestPointsData ??= GetData<DataLong>(ReferenceType.Longs, bestPintsLongsId), UpdateBest);
        if (bestPoints == null || _bestPointsData == null) return;
        bestPoints.Value = DeviceText.Whole(_bestPointsData.Value);
        // The scale goes to 1.3 and back, which draws the eye to the new value.
        bestPoints.Transform.TweenScale(null, 1.3f, 0.05f, TweenMode.PingPong, 1);
    }

    public void UpdateCurrent()
    {
        Follow(_curPointsData ??= GetData<DataLong>(ReferenceType.Longs, curPintsLongsId), UpdateCurrent);
        // The present score is written without a pulse, unlike the best one.
        if (_curPointsData != null) curPoints?.Value = DeviceText.Whole(_curPointsData.Value);
    }

    /// <summary>For a control that opens the settings: they lead back to the present page.</summary>
    public void SendLastPage() => ExtensionsBase.Reaction(StaticType.UI, Message.LastPage, UI?.CurrentPage ?? Page.Base);

    public void BlockMovement(bool state) => ExtensionsBase.Reaction(StaticType.UI, Message.BlockMovement, state);

    protected override void OnStart()
    {
        UpdateData();
        // No run is on at the start, so the present score stays hidden until a message shows it.
        ShowPlaces(now: false, best: true);
    }

    private void ShowPlaces(bool now, bool best)
    {
        curPointsPlace?.SetActive(now);
        bestPointsPlace?.SetActive(best);
    }

    /// <summary>The background takes the counter's size when it is laid out.</summary>
    private IEnumerator AddGold()
    {
        // Without a place for the counter or a gold record the routine ends here, and the
        // background is left untouched.
        if (resourceItemsPlacer == null || GetData<DataResource>(ReferenceType.Resources, resourceGoldId) is not { } gold) yield break;
        if (UIItemType.ItemResource.Create<ItemResource>(resourceItemsPlacer, gold, PlaceOfGold, DigitsOfGold) is { } item) _items[gold.ReferenceId] = item;
        // The background is off until the end of the frame and then on again, by which time the
        // new counter is in place to be measured.
        bGImageGO?.SetActive(false);
        yield return EndOfFrame.Wait;
        bGImageGO?.SetActive(true);
    }
}
