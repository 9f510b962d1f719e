using System.Globalization;

namespace Varnok;

/// <summary>A price in one or more currencies. Of a currency that is named twice the first counts.</summary>
public class Cost
{
    public Valuta[] valutas = [];

    public Cost() { }

    public Cost(int value) : this(ValutaName.Credits, value) { }

    public Cost(ValutaName valuta, int value) : this([new Valuta(valuta, value)]) { }

    public Cost(Valuta[] valutas) => this.valutas = valutas;

    public static implicit operator int(Cost cost) => cost.GetCost(ValutaName.Credits);

    public static implicit operator Cost(int value) => new(value);

    /// <summary>The amount of a currency; -1 when it can't be paid in that.</summary>
    public int GetCost(ValutaName name) => Array.Find(valutas, valuta => valuta.Name == name)?.Value ?? -1;

    public override string ToString() => valutas.Length > 0 ? valutas[0].Value.ToString(CultureInfo.InvariantCulture) : "";
}
