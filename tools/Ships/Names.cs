using System.Text.Json.Serialization;

namespace Varnok.Ships;

/// <summary>What a ship is called in each language of the game.</summary>
public sealed record Names(
    [property: JsonPropertyName("EN")] string En,
    [property: JsonPropertyName("FR")] string Fr,
    [property: JsonPropertyName("DE")] string De,
    [property: JsonPropertyName("ES-EU")] string Es,
    [property: JsonPropertyName("RU")] string Ru);
