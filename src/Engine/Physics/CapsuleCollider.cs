/*
 * Takes its whole form and behaviour from PillarCollider, adding nothing.
 */
namespace Varnok.Engine;

public sealed class CapsuleCollider : PillarCollider;
