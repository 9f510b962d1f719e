namespace Varnok;

/// <summary>What a column of a table view holds. No game uses it.</summary>
public enum FieldType
{
    None = 0,
    Requirement = 1,
    Vector = 2,
    Price = 3,
    Sprite = 4,
    Collection = 5,
    Label = 6,
    Grades = 7,
    Prefab = 8,
}
