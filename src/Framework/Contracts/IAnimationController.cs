using Varnok.Engine;

namespace Varnok;

/// <summary>Saves work by letting only some of the registered clip players run while they are small in the picture.</summary>
public interface IAnimationController : IStatic, ISender, ISubscriber
{
    void AddAnimation(ClipPlayer animation);

    void RemoveAnimation(ClipPlayer animation);

    void AddAnimator(Animator animator);
}
