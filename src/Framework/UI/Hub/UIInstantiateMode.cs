namespace Varnok;

/// <summary>When the hub swaps the parts of the interface.</summary>
public enum UIInstantiateMode
{
    None = 0,
    SceneLoading = 1,
    PageChanging = 2,
}
