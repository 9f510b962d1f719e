using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>Counts down the bots that are still to come, one every ten seconds. No game uses it.</summary>
public class AIAutoSpawner : Component
{
    private const float Seconds = 10;

    public int count = 5;

    public static void Create(SceneObject item) => item.AddComponent<AIAutoSpawner>();

    protected override void OnStart() => StartRoutine(CountDown());

    private IEnumerator CountDown()
    {
        for (; count >= 1; count--) yield return new WaitSeconds(Seconds);
    }
}
