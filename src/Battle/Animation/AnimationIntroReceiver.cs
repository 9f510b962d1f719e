namespace Varnok;

/// <summary>Sits on an animated intro, whose last clip calls it: the game goes on.</summary>
public class AnimationIntroReceiver : VelmoreBase
{
    public void IntroToGame() => ExtensionsBase.Reaction(StaticType.UI, Message.ShowDropedItem);
}
