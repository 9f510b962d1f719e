namespace Varnok;

/// <summary>Has a text that names it in log lines. Components have one from <see cref="VelmoreBase"/>.</summary>
public interface IDescribed
{
    string Description
    {
        get => GetType().Name;
        set { }
    }
}
