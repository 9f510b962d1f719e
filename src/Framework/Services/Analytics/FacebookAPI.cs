using Varnok.Engine;

namespace Varnok;

/// <summary>The social network: takes events, and rewards the player for the first sign-in. No game uses it.</summary>
public class FacebookAPI : AnalyticsBase
{
    private static readonly string[] Permissions = ["public_profile", "email"];

    /// <summary>True once the player has signed in.</summary>
    public ReferenceGetter boolFacebook = new(ReferenceType.Bools, "bools.facebook.connected");

    private IPrice? _reward;

    public override StaticType StaticType => StaticType.AnalyticsFacebook;

    private static ISocialClient Client => OutsideClients.Social;

    public override void SendEvent(string eventName, Dictionary<string, object> data)
    {
        Log.Info($"{Object.Name} try to send event: {eventName}", this);
        Client.LogAppEvent(eventName, data);
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.Authentification || parameters.Get<SocialNetwork>() != SocialNetwork.Facebook) return;
        if (boolFacebook.GetData<DataBool>() is not { Value: false }) return;
        _reward = parameters.Get<IPrice>();
        Client.LogIn(Permissions, OnLogIn);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        World.FocusChanged += OnFocus;
        Activate();
    }

    protected override void OnStart() => Listen(StaticType.UI);

    protected override void OnDestroy()
    {
        base.OnDestroy();
        World.FocusChanged -= OnFocus;
    }

    private void OnFocus(bool focused)
    {
        if (focused) Activate();
    }

    /// <summary>Reports a visit, after starting the client if that is still to be done.</summary>
    private void Activate()
    {
        if (Client.IsInitialized)
        {
            Client.ActivateApp();
            return;
        }

        Client.Initialize(() =>
        {
            if (Client.IsInitialized) Client.ActivateApp();
            else Log.Warning("Failed to Initialize the Facebook SDK", this);
        });
    }

    private void OnLogIn(IReadOnlyList<string>? granted)
    {
        if (granted == null)
        {
            Log.Info("User cancelled login", this);
            return;
        }

        foreach (var permission in granted) Log.Info(permission, this);
        // A second request may have been under way.
        if (boolFacebook.GetData<DataBool>() is not { Value: false } connected) return;
        if (Payer is { } payer) _reward?.Pay(payer);
        connected.Set(true);
    }
}
