using Varnok.Engine;

namespace Varnok;

/// <summary>Tells whoever has subscribed that an item makes sounds.</summary>
public class ItemAudioSource : SenderComponent
{
    public AudioSourceType type = AudioSourceType.None;
    public AudioSource? audioSource;

    public AudioSourceType Type => type;
    public AudioSource? Audio => audioSource;

    public void Init() => Event(Message.SetAudioSource, audioSource, type, this);

    protected override void OnStart() => Init();
}
