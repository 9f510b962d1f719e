namespace Varnok.DROMLET;

/// <summary>A paint of one of the player's cars.</summary>
public class DataColorDromlet : DataSelectableObject
{
    public bool Bought { get; private set; }

    public override ReferenceColorDromlet? Reference => base.Reference as ReferenceColorDromlet;

    /// <summary>The car has it from now on, and wears it.</summary>
    public void Buy()
    {
        Bought = true;
        if (DataCollection is DataColorsDromlet colors) colors.Current = this;
        Send();
    }

    /// <summary>Only now the record knows its car's table.</summary>
    protected override void OnLoaded() => Bought |= Reference?.isDefault ?? false;
}

/// <summary>The paints of one of the player's cars.</summary>
public class DataColorsDromlet() : DataSelectableObjects<DataColorDromlet>(ReferenceType.Colors);
