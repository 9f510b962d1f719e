namespace Varnok;

/// <summary>Reads the present value of something that is tweened.</summary>
public delegate T VarnokGetter<out T>();
