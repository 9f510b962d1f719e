using Varnok.Engine;

namespace Varnok;

/// <summary>Takes the player to another scene when his unit walks into it. Without a name it is called like the scene.</summary>
public class Portal : VelmoreBase
{
    public string sceneName = "";

    protected override void OnStart()
    {
        if (sceneName.Length == 0) sceneName = Object.Name;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (!Object.ActiveSelf || other.Object.GetComponentInParent<IUnitController>() is not { } unit) return;
        Log.Info($"Portal {Object.Name}: {other.Object.Name}", this);
        if (unit.IsMine && Open()) Object.SetActive(false);
    }

    /// <summary>The game's own scenes, then those that came in bundles.</summary>
    private bool Open()
    {
        if (World.Scenes.Find(sceneName) is { } own)
        {
            ExtensionsBase.Reaction(StaticType.SceneManager, Message.LoadLevelRequest, own.ToLowerInvariant(), true);
            return true;
        }

        var bundles = ExtensionsBase.Instance<IAssetBundlesLoader>(StaticType.AssetBundlesLoader);
        var known = bundles?.GetAllScenesPath(AssetBundleType.Scenes)?.Any(path => Path.GetFileNameWithoutExtension(path).Equals(sceneName, StringComparison.OrdinalIgnoreCase));
        if (known == true) bundles!.LoadScene(AssetBundleType.Scenes, sceneName);
        else Log.Error($"{Object.Name} leads nowhere: there is no scene '{sceneName}'", this);
        return known == true;
    }
}
