namespace Varnok.Engine;

/// <summary>A component that places its children or sizes its object; runs every frame while it is active.</summary>
internal interface ILayoutRule
{
    void Apply();
}
