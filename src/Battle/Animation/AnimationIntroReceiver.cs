namespace Varnok;

/// <summary>Sits on an animated intro, whose last clip calls it: the game goes on. No game uses it.</summary>
public class AnimationIntroReceiver : VelmoreBase
{
    public void IntroToGame() => ExtensionsBase.Reaction(StaticType.UI, Message.ShowDropedItem);
}
