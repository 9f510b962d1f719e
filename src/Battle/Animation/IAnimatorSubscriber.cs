namespace Varnok;

/// <summary>Somebody's hands that move with a weapon: the weapon sends its messages to the first one below it.</summary>
public interface IAnimatorSubscriber : ISubscriber
{
}

/// <summary>Tells when the hands have done something.</summary>
public interface IAnimatorSender : ISender
{
}

/// <summary>Does both.</summary>
public interface IAnimatorProcessor : IAnimatorSender, IAnimatorSubscriber
{
}

/// <summary>Holds hands and feet where the shown model wants them.</summary>
public interface IIKController : ISubscriber
{
}
