using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>Runs timed routines for objects that are no components or may be hidden: one for each owner.</summary>
public interface ICoroutines
{
    void StopStaticCoroutine(object owner);

    /// <summary>Starts a routine and stops the owner's earlier one.</summary>
    Routine? StartStaticCoroutine(object owner, IEnumerator steps);
}
