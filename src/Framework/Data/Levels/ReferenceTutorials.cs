namespace Varnok;

/// <summary>The tutorials.</summary>
public class ReferenceTutorials() : ReferenceTable<ReferenceTutorial>(ReferenceType.Tutorials);
