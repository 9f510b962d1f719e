namespace Varnok;

/// <summary>Shows the advertisements of one place. This one never has any.</summary>
public class AdsLogicBase
{
    public virtual bool Ready => false;

    /// <summary>An advertisement is on the screen whose result is not known yet.</summary>
    public virtual bool IsShowing => false;

    public virtual void Show(params object?[] parameters) { }

    public virtual void Stop() { }

    public virtual void Load(params object?[] parameters) { }
}
