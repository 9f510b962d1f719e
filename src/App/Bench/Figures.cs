namespace Varnok.App;

/// <summary>Medians of many frames: milliseconds, and bytes for what was allocated.</summary>
internal readonly record struct Figures(int Quads, int Calls, int Bodies, int Triangles, int Runs, double Logic, double Frame, double Bare, double Processor, double BareProcessor, double Allocated);
