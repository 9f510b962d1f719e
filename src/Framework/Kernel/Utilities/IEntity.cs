namespace Varnok;

/// <summary>Something that lists can show.</summary>
public interface IEntity
{
    int ID { get; }
    string Name { get; }
    string Description { get; }
    string Icon { get; }

    /// <summary>The kind of list item that shows it.</summary>
    UIItemType ItemType { get; }
}
