using Varnok.Engine;

namespace Varnok;

/// <summary>Pictures by path.</summary>
public static partial class ExtensionMethods
{
    /// <summary>Shows the picture at a path. Without a path, or where there is no picture, the image stays as it is.</summary>
    public static void Show(this Image? image, string? path)
    {
        if (image != null && !string.IsNullOrEmpty(path) && VelmoreBase.ResourcesLoader?.Load<Sprite>(path) is { } sprite) image.Sprite = sprite;
    }
}
