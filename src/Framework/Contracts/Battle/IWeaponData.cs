using Varnok.Engine;

namespace Varnok;

/// <summary>What is known of a kind of weapon.</summary>
public interface IWeaponData
{
    int Id { get; }

    /// <summary>Its name, which is a text's key too.</summary>
    string Name { get; }

    /// <summary>How its holder moves; none keeps the holder's own way.</summary>
    AnimatorController? AnimatorController { get; }

    Settings? Settings { get; }
    Sprite? IconSprite { get; }
}
