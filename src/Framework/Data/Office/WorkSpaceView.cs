namespace Varnok;

/// <summary>A workplace in the scene. No game uses it.</summary>
public class WorkSpaceView : VelmoreBase;
