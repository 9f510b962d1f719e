using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>A leaderboard's tab: the button to enter it, and after that the list of its members.</summary>
public sealed class TransformMapper
{
    public string refId = "tops.earnings";

    /// <summary>Where the members' lines are put.</summary>
    public Transform? parent;

    /// <summary>Shown before the player has entered, and after.</summary>
    public SceneObject? enterTab;
    public SceneObject? topTab;

    /// <summary>Enters.</summary>
    public Button? button;

    /// <summary>Shown while there are no members.</summary>
    public SceneObject? loading;

    public ScrollView? scroll;

    /// <summary>The tab's rider.</summary>
    public Toggle? toggle;

    private readonly List<IUIItem> _items = [];
    private ReferenceRewardsPlace? _rewards;
    private IUIItem? _myItem;

    public string RefId => refId;
    public Transform? Parent => parent;
    public SceneObject? EnterTab => enterTab;
    public SceneObject? TopTab => topTab;
    public Button? Button => button;
    public DataTop? DataTop { get; set; }

    /// <summary>Binds the tab; its window calls it at every showing.</summary>
    public void Init()
    {
        DataTop = ExtensionsBase.GetData<DataTop>(ReferenceType.Tops, refId);
        _rewards = DataTop?.Reference?.Rewards;
        if (button != null)
        {
            button.Click -= OnClick;
            button.Click += OnClick;
        }

        if (toggle != null)
        {
            toggle.Changed -= Scroll;
            toggle.Changed += Scroll;
        }

        Refresh();
    }

    public void OnClick()
    {
        DataTop?.Enter();
        Refresh();
    }

    private void Refresh()
    {
        var entered = DataTop is { Entered: true };
        enterTab?.SetActive(!entered);
        topTab?.SetActive(entered);
        OnChangeTops();
        if (!entered) return;
        DataTop!.SaveLastPlace();
        // Members that are still to come change the record.
        if (_items.Count == 0) DataTop.OnChangedItem += OnChangeTops;
    }

    private void OnChangeTops()
    {
        if (DataTop is { Entered: true } top && parent is { Object.IsDestroyed: false })
        {
            foreach (var item in _items) item.DestroySelf();
            _items.Clear();
            _myItem = null;
            foreach (var member in top.Members.All)
            {
                if (UIItemType.ItemTop.Create(parent, member, _rewards) is not { } item) continue;
                _items.Add(item);
                if (member.IsMe) _myItem = item;
            }

            Scroll(true);
        }

        DataTop?.OnChangedItem -= OnChangeTops;
        loading?.SetActive(_items.Count == 0);
    }

    /// <summary>Brings the player's line into the middle of the list, as far as the list goes.</summary>
    private void Scroll(bool on)
    {
        if (on && _myItem is Component line && scroll != null) VelmoreBase.Coroutines?.StartStaticCoroutine(this, ScrollTo(line, scroll));
    }

    /// <summary>The lines get their places at the end of the frame.</summary>
    private static IEnumerator ScrollTo(Component line, ScrollView list)
    {
        yield return EndOfFrame.Wait;
        if (line.Exists() && list.Exists()) list.Center(line.Rect);
    }
}
