using Varnok.Engine;

namespace Varnok;

/// <summary>Shows the player's place in a leaderboard, on a button that opens with a feature.</summary>
public class TopChecker : FeatureChecker
{
    public Text? captionText;
    public string dataTopId = "tops.earnings";

    private DataTop? _dataTop;

    protected override void OnCreate()
    {
        base.OnCreate();
        _dataTop = GetData<DataTop>(ReferenceType.Tops, dataTopId);
        if (_dataTop == null) return;
        Follow(_dataTop, ShowPlace);
        ShowPlace();
    }

    private void ShowPlace()
    {
        if (captionText != null && _dataTop is { Entered: true, Place: >= 0 }) captionText.Value = (_dataTop.Place + 1).ToFormatNumber();
    }
}
