using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Root of all design rows: what the designers decide about one thing. Rows don't change while the game runs; what the
/// player has of the thing lies in its record.
/// </summary>
public abstract class ReferenceBase : IReference
{
    public string id = "";
    public ReferenceType type;
    public long order = -1;
    public string clearVersion = "";
    public bool draw = true;

    private Data? _data;

    public virtual string Id
    {
        get => id;
        set => id = value;
    }

    public virtual ReferenceType Type
    {
        get => type;
        set => type = value;
    }

    public string ClearVersion => clearVersion;

    public long Order => order;

    public bool Draw => draw;

    /// <summary>Kept once found; a missing record is looked up again.</summary>
    public virtual Data? Data => _data ??= ExtensionsBase.GetData<Data>(Type, Id);

    /// <summary>All fields by their names; a class adds only what is odd.</summary>
    public virtual JsonMap Serialize()
    {
        var dictionary = SavedMembers.Write(this);
        dictionary["type"] = (long)Type;
        return dictionary;
    }

    public virtual void Deserealize(JsonMap? dictionary)
    {
        if (dictionary == null) return;
        SavedMembers.Read(this, dictionary);
        (this as IFilled)?.OnFilled();
    }

    public override string ToString() => $"{GetType().Name} {Id}";
}

public static class ReferenceCopies
{
    /// <summary>A row of the same class with the same content.</summary>
    public static T Clone<T>(this T row) where T : ReferenceBase
    {
        var copy = (T)Activator.CreateInstance(row.GetType())!;
        copy.Deserealize(row.Serialize());
        return copy;
    }
}
