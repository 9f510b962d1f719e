using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>Music that gets faster while a boost of the player's runs.</summary>
public class MusicControllerBase : MusicController
{
    private const float WatchInterval = 0.1f;

    [ContentKey("row")]
    public string bonusId = "timeBonuses.speedboost";

    private DataTimeBonus? _dataTimeBonus;

    protected override void Init()
    {
        base.Init();
        _dataTimeBonus = GetData<DataTimeBonus>(ReferenceType.TimeBonuses, bonusId);
        if (_dataTimeBonus == null) return;
        Follow(_dataTimeBonus, Switch);
        Switch();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Coroutines?.StopStaticCoroutine(this);
    }

    private void Switch()
    {
        if (_dataTimeBonus!.Left.current > 0) Fast(_dataTimeBonus.Left.current);
        else Play("slow");
    }

    private void Fast(float seconds)
    {
        Play("fast");
        Coroutines?.StartStaticCoroutine(this, Watch(seconds));
    }

    private IEnumerator Watch(float seconds)
    {
        yield return new WaitSeconds(seconds);
        while (_dataTimeBonus!.Left.current > 0) yield return new WaitSeconds(WatchInterval);
        Play("slow");

        // The boost ends without a change of its record, and others wait for the end too.
        _dataTimeBonus.Send();
    }
}
