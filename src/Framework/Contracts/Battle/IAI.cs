namespace Varnok;

/// <summary>A bot's brain, as its unit's controller sees it.</summary>
public interface IAI
{
    /// <summary>The bot leads a group.</summary>
    bool Main { get; set; }

    bool Enabled { get; set; }

    int Team { get; }

    /// <summary>The controller is destroyed.</summary>
    void OnDestroy();

    /// <summary>The controller is created with this brain.</summary>
    void OnCreate();

    void OnStart();

    /// <summary>Every fifth frame.</summary>
    void OnTick();
}
