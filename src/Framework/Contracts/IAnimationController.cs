namespace Varnok;

/// <summary>Pauses and resumes animations together.</summary>
public interface IAnimationController
{
}
