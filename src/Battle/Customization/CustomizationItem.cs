using Varnok.Engine;

namespace Varnok;

/// <summary>One of the things between which a slot chooses.</summary>
public interface ICustomizationItem
{
    string Name { get; }

    void Activate(bool value);
}

public class CustomizationItem(string name, Transform? transform) : ICustomizationItem
{
    public string Name { get; } = name;

    public void Activate(bool value) => transform?.Object.SetActive(value);
}
