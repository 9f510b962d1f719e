namespace Varnok;

/// <summary>A column of a table view. No game uses it.</summary>
public class FieldSettings
{
    public string field = "";
    public int size;
    public string hint = "";
    public bool fullInfo = true;
    public FieldType fieldType;

    public FieldSettings() { }

    public FieldSettings(string field, FieldType fieldType, int size)
    {
        this.field = field;
        this.fieldType = fieldType;
        this.size = size;
        hint = field;
    }
}
