/*
 * Answers Initialize and LogIn through one routine, Later, which waits half a second before it
 * runs the call-back, so callers must not expect a result when the call returns. App events go to
 * the log.
 */
using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>A social network whose every player signs in and grants everything, a moment after being asked.</summary>
public sealed class SocialStandIn : Component, ISocialClient
{
    private const float AnswerSeconds = 0.5f;

    private readonly EventLog _events = new();

    public bool IsInitialized { get; private set; }

    public void Initialize(Action done) => StartRoutine(Later(() =>
    {
        // Set first, so that the call-back already finds the client initialized.
        IsInitialized = true;
        done();
    }));

    public void ActivateApp() { }

    public void LogAppEvent(string name, IReadOnlyDictionary<string, object> data) => _events.LogEvent(name, data);

    public void LogIn(IReadOnlyList<string> permissions, Action<IReadOnlyList<string>?> done) => StartRoutine(Later(() => done(permissions)));

    private static IEnumerator Later(Action answer)
    {
        yield return new WaitSeconds(AnswerSeconds);
        answer();
    }
}
