namespace Varnok;

/// <summary>A workplace in the scene.</summary>
public class WorkSpaceView : VelmoreBase;
