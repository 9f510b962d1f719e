namespace Varnok;

/// <summary>Remembers the page that is shown and the one before.</summary>
public interface IGameStateHandler
{
    bool IsLogin { get; set; }

    Page CurrentPage { get; set; }

    Page LastPage { get; set; }
}
