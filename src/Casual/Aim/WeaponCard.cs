using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>A weapon on the shelf: chosen, free to choose, or still to be won.</summary>
public class WeaponCard : VelmoreBase
{
    [ContentKey("row")]
    public string weaponID = "";

    public Image? back;
    public Image? icon;
    public SceneObject? locked;

    /// <summary>Shows until it was fired for the first time.</summary>
    public SceneObject? fresh;

    /// <summary>What it does best.</summary>
    public Text? word;

    public Sprite? usual;
    public Sprite? chosen;

    /// <summary>Somebody wants to know more about it, whether he has it or not.</summary>
    public event Action<ReferenceWeaponKelbrin>? Asked;

    private static DataWeaponKelbrin? Find(string id) => GetData<DataWeaponKelbrin>(ReferenceType.Weapons, id);

    public void Show()
    {
        if (Find(weaponID) is not { Reference: { } row } record) return;
        word?.Value = row.word.Translate();
        var owns = Campaign.Owns(row);
        icon?.Color = owns ? Color.White : Color.White.WithAlpha(0.35f);
        locked?.SetActive(!owns);
        fresh?.SetActive(owns && record is { Shots: 0, IsCurrent: false });
        back?.Sprite = record.IsCurrent ? chosen : usual;
    }

    public void Choose()
    {
        if (Find(weaponID) is not { Reference: { } row } record) return;
        if (!Campaign.Owns(row))
        {
            Asked?.Invoke(row);
            ExtensionsBase.Reaction(StaticType.UI, Message.ShowWarning, "aim_locked".Translate().Format(row.wins));
            return;
        }

        Campaign.Take(record);
        ExtensionsBase.Instance<SnowBattle>(StaticType.GameManager)?.Arm();
        Asked?.Invoke(row);
    }
}
