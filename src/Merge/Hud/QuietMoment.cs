using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>Questions and offers never stand in the door of a celebration: they wait until no window was open for a minute.</summary>
public static class QuietMoment
{
    private const float Calm = 60;

    public static void Await(Action ask) => VelmoreBase.Coroutines?.StartStaticCoroutine(ask, Wait(ask));

    private static IEnumerator Wait(Action ask)
    {
        var world = World.Current;
        for (var calm = 0f; calm < Calm || world.Input.PointerHeld(0); calm = MainPage.IsOpen ? calm + world.Time.Delta : 0) yield return null;
        ask();
    }
}
