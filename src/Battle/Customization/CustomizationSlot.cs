/*
 * Keeps the forms of one part of a character and switches between them. Add comes first and
 * numbers the items in order; Load, Randomize and Next then work out an index and leave the switch
 * to Set. For the player's own character, Set also stores that index in the profile, where Load
 * finds it.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>A kind of part of a character, of which one shows: its head, its legs.</summary>
public interface ICustomizationSlot
{
    ICustomizationItem? CurrentItem { get; }
    CustomizeType Parameter { get; }
    List<ICustomizationItem> Items { get; }

    void Next(int direction);

    void Randomize();

    /// <summary>Shows what the player has chosen before.</summary>
    void Load();
}

public class CustomizationSlot : ICustomizationSlot
{
    private const int Nothing = -1;

    private readonly bool _isMine;
    private int _currentIndex = Nothing;

    public CustomizationSlot(CustomizeType parameter, bool isMine)
    {
        (Parameter, _isMine) = (parameter, isMine);
        Name = parameter.ToString();
    }

    public CustomizationSlot(CustomizeType parameter, List<ICustomizationItem> items, bool isMine) =>
        (Parameter, Items, _isMine) = (parameter, items, isMine);

    public string Name { get; } = "";

    public CustomizeType Parameter { get; }

    public List<ICustomizationItem> Items { get; } = [];

    public ICustomizationItem? CurrentItem => _currentIndex == Nothing ? null : Items[_currentIndex];

    private static IProfile? Profile => ExtensionsBase.Instance<IProfile>(StaticType.Profile);

    /// <summary>Of several that are shown at first, the last stays.</summary>
    public void Add(ICustomizationItem item, bool current)
    {
        // The flag must match what the item already shows, as nothing here shows or hides the new
        // one.
        Items.Add(item);
        if (!current) return;
        CurrentItem?.Activate(false);
        _currentIndex = Items.Count - 1;
    }

    public void Set(int index)
    {
        if (Items.Count == 0)
        {
            Log.Error($"Items count with parameter {Parameter} is 0!");
            return;
        }

        if (index == _currentIndex) return;
        // Past either end it goes round: of three items, 3 becomes 0 and -1 becomes 2.
        if (index >= Items.Count) index = 0;
        if (index < 0) index = Items.Count - 1;
        // Hiding comes first, since a lone item that wraps to itself would otherwise end up
        // hidden.
        CurrentItem?.Activate(false);
        _currentIndex = index;
        CurrentItem!.Activate(true);
        Log.Info($"{Parameter} set item {index}");
        if (_isMine) Profile?.SetItemIdToSlot(Parameter, index);
    }

    public void Next(int direction) => Set(_currentIndex + direction);

    public void Randomize() => Set(World.Current.Random.Range(0, Items.Count));

    /// <summary>
    /// Without a saved index of 0 or more, the item shown stays, or the first is taken.
    /// </summary>
    public void Load() => Set(Profile?.GetItemIdInSlot(Parameter) is >= 0 and var saved ? saved : Math.Max(_currentIndex, 0));
}
