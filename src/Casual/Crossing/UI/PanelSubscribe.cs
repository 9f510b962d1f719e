/*
 * Hides selfRect after a wait that a Subscribe message on the UI channel sets in seconds. The
 * button sends that same message, with true instead of a number.
 */
using System.Collections;
using Varnok.Engine;

namespace Varnok.UI.TANVEL;

/// <summary>A strip with a button to subscribe. It hides some seconds after it was told to. No game uses it.</summary>
public class PanelSubscribe : VelmoreBase, ISubscriber
{
    public RectTransform? selfRect;
    public Button? subscribeButton;
    public int length = 5;

    private Routine? _showCoroutine;

    public void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.Subscribe) return;
        // Even a number below 1 overwrites length, but it neither starts a wait nor stops a
        // running one.
        length = parameters.Int();
        if (length < 1) return;
        // Otherwise the old wait would still end: 5 seconds, then 10 sent three seconds later,
        // would hide it after two more.
        StopRoutine(_showCoroutine);
        _showCoroutine = StartRoutine(Hide());
    }

    public void OnSubscribe() => ExtensionsBase.Reaction(StaticType.UI, Message.Subscribe, true);

    protected override void OnCreate()
    {
        Listen(StaticType.UI);
        selfRect?.Object.SetActive(false);
        subscribeButton.OnPress(OnSubscribe);
    }

    protected override void OnStart() => Object.SetAsLastSibling();

    private IEnumerator Hide()
    {
        yield return new WaitSeconds(length);
        selfRect?.Object.SetActive(false);
    }
}
