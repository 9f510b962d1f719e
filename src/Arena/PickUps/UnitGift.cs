using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>A statue of a look that the player does not have yet. With enough of them it is his.</summary>
public class UnitGift : VelmoreBase
{
    /// <summary>Looks of which one shows, for gifts without a statue.</summary>
    public SceneObject[] variants = [];

    public ModelRenderer? renderer;

    /// <summary>Holds a label for each kind of look.</summary>
    public SceneObject? podium;

    [EffectSelector]
    public int getEffect = -1;

    private static readonly Color Festive = new(1, 0.89f, 0.48f);

    private DataLong? _dataLong;

    public void Init(DataUnitGift gift)
    {
        _dataLong = gift.DataLong;
        Object.Name = $"gift[{gift.dataLongId}]";
        if (renderer == null)
        {
            variants.RandomElement()?.SetActive(true);
            return;
        }

        if (gift.DataUnit?.Reference is not { } row) return;
        (renderer.Model, renderer.Parts, renderer.Palette) = (row.meshNA ?? row.mesh, row.parts, row.material);
        podium?.Find(row.typeUnit.Length > 0 ? row.typeUnit : "label_usual")?.SetActive(true);
    }

    public void Get(bool isMine, PlayerHaslow player)
    {
        Object.SetActive(false);
        if (isMine && _dataLong != null)
        {
            _dataLong.Increment(1);
            if (UI?.CurrentPage != Page.ExitMenu) Pages.Open(Page.Congratulation, _dataLong.GetText(), _dataLong.Value < _dataLong.Reference?.maxValue ? "gift_more" : "unlocked_title", Festive);
            player.IncrementStat("statuette", 1);
        }

        if (getEffect != -1) Effects?.Play(getEffect, Transform.Position, Quaternion.Identity);
    }
}

/// <summary>A gift: the number that it raises and the look that it stands for.</summary>
public class DataUnitGift
{
    [ContentKey("row")]
    public string dataLongId = "";

    [ContentKey("row")]
    public string dataUnitId = "";

    public DataLong? DataLong => field ??= ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, dataLongId);

    public DataUnitHaslow? DataUnit => field ??= ExtensionsBase.GetData<DataUnitHaslow>(ReferenceType.Units, dataUnitId);
}
