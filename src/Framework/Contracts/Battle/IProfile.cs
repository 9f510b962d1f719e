namespace Varnok;

/// <summary>What the player of a battle game has: money, experience, and what he wears and carries in each slot.</summary>
public interface IProfile
{
    /// <summary>How many weapons he may carry.</summary>
    int Slots { get; }
    int Expa { get; set; }
    int Credits { get; set; }
    string Login { get; set; }

    void AddExpa(int delta);

    void AddCredits(int delta);

    int GetWeaponIdInSlot(WeaponSlot slot);

    bool ItemUsed(int itemID);

    int GetItemIdInSlot(CustomizeType type);

    void SetItemIdToSlot(CustomizeType type, int id);
}
