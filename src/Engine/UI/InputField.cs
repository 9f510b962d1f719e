/*
 * Gives Selectable a type of its own without adding members.
 */
namespace Varnok.Engine;

public sealed class InputField : Selectable
{
}
