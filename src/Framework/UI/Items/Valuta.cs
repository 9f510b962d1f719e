/*
 * Pairs a currency name with a whole amount, counting an amount given alone as Credits; its
 * properties read fields that callers can still change.
 */
namespace Varnok;

/// <summary>An amount of a currency in old records.</summary>
public sealed class Valuta
{
    public string key = "";
    public ValutaName name;
    public int value;

    public Valuta() { }

    public Valuta(int value) : this(ValutaName.Credits, value) { }

    public Valuta(ValutaName name, int value)
    {
        this.name = name;
        this.value = value;
    }

    public ValutaName Name => name;

    public int Value => value;
}
