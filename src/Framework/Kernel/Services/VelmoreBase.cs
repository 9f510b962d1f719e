/*
 * Gives components typed access to shared services and data. The service accessors pass an
 * interface and a StaticType key to Find, which answers from Found<T> and asks
 * ExtensionsBase.Instance when that slot is empty or holds a destroyed component. The slot is
 * static and belongs to the interface, not to the key, so components of different classes read the
 * same one. The protected data methods keep nothing here and pass straight through to
 * ExtensionsBase.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Base of the game's components. The accessors find the common services on first use and keep them: a service that
/// replaces a living one later is not seen. Null while there is none.
/// </summary>
public abstract partial class VelmoreBase : Component
{
    public static ITweenAnimation? TweenService => Find<ITweenAnimation>(StaticType.TweenService);
    public static ICaseGenerator? CaseGenerator => Find<ICaseGenerator>(StaticType.CaseGenerator);
    public static ISummaryInfo? SummaryInfo => Find<ISummaryInfo>(StaticType.SummaryInfo);
    public static IDragAndDropController? DragAndDrop => Find<IDragAndDropController>(StaticType.DragAndDropController);
    public static IADS? AdsManager => Find<IADS>(StaticType.AdsManager);
    public static IEventsQueue? EventsQueue => Find<IEventsQueue>(StaticType.EventsQueue);
    public static IAIDispacther? AIDispacther => Find<IAIDispacther>(StaticType.AIDispatcher);
    public static IDevelopmentInfo? DevelopmentInfo => Find<IDevelopmentInfo>(StaticType.DevelopmentInfo);
    public static IReferencesContainer? ReferencesContainer => Find<IReferencesContainer>(StaticType.ReferencesContainer);
    public static IProfileCommon? Profile => Find<IProfileCommon>(StaticType.ProfileCommon);
    public static IFiles? Files => Find<IFiles>(StaticType.Files);
    public static IRankSystem? RankSystem => Find<IRankSystem>(StaticType.RankSystem);
    public static IGameManager? GameManager => Find<IGameManager>(StaticType.GameManager);
    public static ICollidersContainer? CollidersContainer => Find<ICollidersContainer>(StaticType.CollidersContainer);
    public static ICrashableContainer? CrashableContainer => Find<ICrashableContainer>(StaticType.CrashableContainer);
    public static IRespawnController? RespawnController => Find<IRespawnController>(StaticType.RespawnController);
    public static IMainCamera? MainCamera => Find<IMainCamera>(StaticType.MainCamera);
    public static ISounds? Sounds => Find<ISounds>(StaticType.Sounds);
    public static IPool? Pool => Find<IPool>(StaticType.Pool);
    public static INavigation? Navigation => Find<INavigation>(StaticType.Navigation);
    public static IResourcesLoader? ResourcesLoader => Find<IResourcesLoader>(StaticType.ResourcesLoader);
    public static IVibrationSystem? VibrationSystem => Find<IVibrationSystem>(StaticType.VibrationSystem);
    /// <summary>
    /// Reads the profile's slot, since the profile also serves as the payer; there is no separate
    /// key to register.
    /// </summary>
    public static IPayer? Payer => Profile;
    public static IAnalytics? Analytics => Find<IAnalytics>(StaticType.Analytics);
    public static IUI? UI => Find<IUI>(StaticType.UI);
    public static IStatistics? Statistics => Find<IStatistics>(StaticType.Statistics);

    /// <summary>The same role as <see cref="CollidersContainer"/>: a game has the one or the other.</summary>
    public static IColliderInfoContainer? ColliderInfoContainer => Find<IColliderInfoContainer>(StaticType.CollidersContainer);

    public static IAnimationController? AnimationController => Find<IAnimationController>(StaticType.AnimationController);
    public static ICoroutines? Coroutines => Find<ICoroutines>(StaticType.Coroutines);
    public static IEffects? Effects => Find<IEffects>(StaticType.Effects);

    public static IMusic? MusicController
    {
        get => Find<IMusic>(StaticType.Music);
        // Fills the slot without registering the service in the container. After null the next
        // read looks it up again under StaticType.Music.
        set => Found<IMusic>.Service.Value = value;
    }

    public static IInput? InputController => Find<IInput>(StaticType.Input);
    public static ILocalization? Localizator => Find<ILocalization>(StaticType.Localization);
    public static IConnector? Connector => Find<IConnector>(StaticType.Connector);

    public static string GetUniqueID() => Guid.NewGuid().ToString();

    /// <summary>Names the component in log lines.</summary>
    public virtual string Description
    {
        get => $"[{GetType().Name}] {Object.Name}";
        // Renames the object itself, so the value must not contain the type name: "Door" set on a
        // class Gate reads back as "[Gate] Door".
        set => Object.Name = value;
    }

    protected static T? GetData<T>(ReferenceType type, string id) where T : class => ExtensionsBase.GetData<T>(type, id);

    protected static T? GetDatas<T>(ReferenceType type) where T : class => ExtensionsBase.GetDatas<T>(type);

    protected static T? GetRef<T>(ReferenceType type, string id) where T : class => ExtensionsBase.GetRef<T>(type, id);

    protected static T? GetRefs<T>(ReferenceType type) where T : class => ExtensionsBase.GetRefs<T>(type);

    /// <summary>
    /// A miss is not remembered: null leaves the slot empty, so the next call searches again and
    /// can find a service registered since.
    /// </summary>
    private static T? Find<T>(StaticType key) where T : class
    {
        // One that belonged to the last scene has a successor in this one.
        if (Found<T>.Service.Value is Component { IsDestroyed: true }) Found<T>.Service.Value = null;
        // Has to follow the check above: once a destroyed component is cleared, ??= makes a new
        // lookup, while a living service is returned without one.
        return Found<T>.Service.Value ??= ExtensionsBase.Instance<T>(key);
    }

    /// <summary>
    /// The runtime keeps one static field per type argument, so no dictionary is needed. Two
    /// accessors with the same T would share a slot whatever their keys, whereas CollidersContainer
    /// and ColliderInfoContainer share a key but have separate slots.
    /// </summary>
    private static class Found<T> where T : class
    {
        public static readonly PerWorld<T> Service = new();
    }
}
