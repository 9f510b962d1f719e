using Varnok.Engine;

namespace Varnok;

/// <summary>A network in the rotation: who serves it, how many shows its turn has, and when the turn comes.</summary>
public class AdsMediationSettings
{
    /// <summary>A label for people.</summary>
    public string name = "";

    /// <summary>The service that talks to the network.</summary>
    public StaticType staticType = StaticType.AdsQuarnel;

    /// <summary>Shows of a turn, unless the player's record says otherwise.</summary>
    public long count = 1;

    [ContentKey("row")]
    public string dataLongId = "longs.adsquarnel";

    [ContentKey("row")]
    public string dataLongOrderId = "longs.adsquarnel.order";

    private IADS? _instance;
    private DataLong? _dataLong;
    private DataLong? _dataLongOrder;

    public Action? OnChangeOrder { get; set; }

    public long Max => count;

    /// <summary>Shows that are left of the present turn.</summary>
    public long Current { get; set; }

    /// <summary>The place in the rotation; without a record the first.</summary>
    public long Order => _dataLongOrder?.Value ?? 0;

    public IADS? Instance => _instance ??= ExtensionsBase.Instance<IADS>(staticType);

    /// <summary>Binds the records, which may change at any time, and starts the network.</summary>
    public void Init()
    {
        _dataLong = Bind(_dataLong, dataLongId, OnChangeLong);
        _dataLongOrder = Bind(_dataLongOrder, dataLongOrderId, OnChangeOrderReaction);
        OnChangeLong();
        Instance?.Init();
    }

    public bool AdAvailable(string placementId) => Instance?.AdAvailable(placementId) == true;

    public void ShowAds(string placementId, Action<bool>? callback) => Instance?.ShowAds(placementId, callback);

    public void StopAds(string placementId) => Instance?.StopAds(placementId);

    /// <summary>A new quota begins a new turn.</summary>
    public void OnChangeLong()
    {
        if (_dataLong != null) count = _dataLong.Value;
        Current = Max;
    }

    public void OnChangeOrderReaction() => OnChangeOrder?.Invoke();

    private static DataLong? Bind(DataLong? before, string id, Action changed)
    {
        before?.OnChangedItem -= changed;
        var record = ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, id);
        record?.OnChangedItem += changed;
        return record;
    }
}
