namespace Varnok;

/// <summary>Music that changes with the page. Pages without a piece of their own leave it as it is.</summary>
public class MusicControllerSetPage : MusicController
{
    public PageMusicSettings[] settingsPages = [];

    private Dictionary<Page, PageMusicSettings>? _dictionary;

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message != Message.SetPage) return;
        if (_dictionary == null)
        {
            _dictionary = [];
            foreach (var setting in settingsPages) _dictionary[setting.page] = setting;
        }

        if (_dictionary.TryGetValue(parameters.Get<Page>(), out var found)) Play(found.music);
    }
}
