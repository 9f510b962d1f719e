namespace Varnok;

/// <summary>A bot's brain, as its unit's controller sees it.</summary>
public interface IAI
{
    bool Main { get; set; }
    bool Enabled { get; set; }
    int Team { get; }
    string Path { get; set; }

    /// <summary>The controller is destroyed.</summary>
    void OnDestroy();

    /// <summary>The controller is created with this brain.</summary>
    void OnCreate();

    void OnStart();

    /// <summary>Every fifth frame.</summary>
    void OnTick();

    /// <summary>Draws what the brain intends, for whoever works on it.</summary>
    void OnDraw();
}
