/*
 * Sets up the yard in Init, then keeps it current in three ways. Update1s runs once a second for
 * the season's checks, the weather sound and the tractor's mood. Reaction takes the tutorial and
 * silo messages and hands the others to HarvestReaction. Events of the silo data refresh its icon
 * and its gold mark. Some scenes are chains of animations: a message starts the first, and a
 * completion handler such as OnSiloAnimation starts the next or settles the final look.
 */
using System.Numerics;
using UTTools;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>
/// The yard behind the beds, with all that lives there. It also keeps the season's clock, and plays the harvest: the cart
/// comes, takes the crops, leaves, and comes back with seeds.
/// </summary>
public partial class WindowBackground : WindowLorrish
{
    private static readonly Vector2 TractorAtCart = new(-310, 0);
    private static readonly Vector2 SiloInAir = new(708, 1000);
    private static readonly Vector2 SiloOnGround = new(708, -940);

    /// <summary>Takes the harvested crops, and the tractor while it pulls.</summary>
    public RectTransform? cartParent;

    public RectTransform? tractor;
    public Button? btnSilo;
    public Button? btnDoghouse;

    [Plays(UIAnimationEvent.Enable, UIAnimationEvent.Custom1, UIAnimationEvent.Custom2)]
    public UTView? btnSiloView;

    /// <summary>The cart.</summary>
    [Plays(UIAnimationEvent.Open, UIAnimationEvent.Custom1, UIAnimationEvent.Custom2, UIAnimationEvent.Custom3)]
    public UTView? view;

    [Plays(UIAnimationEvent.Open)]
    public UTView? viewToilet;

    [Plays(UIAnimationEvent.Open)]
    public UTView? viewCat;

    [Plays(UIAnimationEvent.Open, UIAnimationEvent.Custom1, UIAnimationEvent.Custom2)]
    public UTView? viewTractor;

    [Plays(UIAnimationEvent.Open, UIAnimationEvent.Custom1)]
    public UTView? viewDoghouse;

    public Image? cartIcon;

    /// <summary>Gold waits in the silo.</summary>
    public Image? siloMoneyIcon;

    public Image? siloIcon;

    [ContentKey("sound")]
    public int cartReached = -1;

    [ContentKey("sound")]
    public int cartDeparture = -1;

    [ContentKey("sound")]
    public int cartArrival = -1;

    [ContentKey("sound")]
    public int soundDoghouse = -1;

    [ContentKey("sound")]
    public int soundRain = -1;

    [ContentKey("sound")]
    public int soundAmbient = -1;

    [ContentKey("sound")]
    public int soundSiloFall = -1;

    [ContentKey("sound")]
    public int soundSiloBounce = -1;

    [ContentKey("sound")]
    public int soundSiloBoxOpen = -1;

    /// <summary>The wrapping of the silo before it is unpacked.</summary>
    public List<RectTransform> toHide = [];

    /// <summary>Counts the seconds in which the garden was looked at.</summary>
    public ReferenceGetter totalTime = new(ReferenceType.Resources, "");

    public Button? btnChain;

    private DataTimeBonus _rain = null!;
    /// <summary>
    /// The source that plays the rain or the birds. It is passed back to Play at each change and
    /// stopped in OnDestroy.
    /// </summary>
    private AudioSource? _weather;
    /// <summary>
    /// The sound chosen last. CheckRainBonus runs each second and compares against this, so a sound
    /// that goes on is not started over.
    /// </summary>
    private int _heard = -1;

    private DataSilos Silos => Lorrish.Silos;

    public override void Init()
    {
        base.Init();
        Repeat(0, 1, Update1s);
        InitSilo();
        InitHarvest();
        // Below step 13 the button is locked. Completing step 12 unlocks it in Reaction, so an
        // open garden needs no new Init.
        btnChain!.Interactable = Lorrish.Tutorial.Step >= 13;
        btnChain.Click += () =>
        {
            // The harvest has no way back from there.
            if (!Lorrish.IsBonusSunActive && UI!.CurrentPage == Page.Base) Pages.Open(Page.Chain);
        };
        viewTractor!.PlayAnimation(UIAnimationEvent.Open);
        _rain = GetData<DataTimeBonus>(ReferenceType.TimeBonuses, "timeBonuses.rain")!;
        Follow(_rain, CheckRainBonus);
        // Picks the first sound at once, without waiting for the rain bonus to change.
        CheckRainBonus();
        MusicController?.Play("garden");
        foreach (var idle in new[] { viewToilet, viewCat, viewDoghouse }) idle!.PlayAnimation(UIAnimationEvent.Open);
        btnDoghouse!.Click += OnDoghouse;
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        switch (message)
        {
            case Message.TutorialStepComplete when parameters.Get<long>() == 12:
                btnChain!.Interactable = true;
                break;
            case Message.SiloOffer:
                Sounds?.Play(soundSiloFall);
                // Starts the fall. OnSiloAnimation adds the bounce when it ends.
                btnSiloView!.PlayAnimation(UIAnimationEvent.Enable);
                break;
            case Message.SiloReceived:
                DelayedAction(0.5f, () =>
                {
                    btnSiloView!.PlayAnimation(UIAnimationEvent.Custom2);
                    Sounds?.Play(soundSiloBoxOpen);
                });
                break;
            default:
                // A completed tutorial step other than 12 lands here too, and matches no case
                // there.
                HarvestReaction(message, parameters);
                break;
        }
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (_weather.Exists()) _weather.Stop();
        // The silo data belongs to the season and not to this window, so handlers left on it would
        // still be called after the window is gone.
        Silos.OnIdle -= ShowSiloMoney;
        Silos.OnCollected -= ShowSiloMoney;
        Silos.OnLevelBought -= UpdateSiloIcon;
    }

    /// <summary>The heartbeat of the season.</summary>
    private void Update1s()
    {
        Lorrish.UpdateNonIdleTimeStamp();
        Lorrish.ChainAdsCheck();
        Lorrish.QuestsCheck(Profile!);
        totalTime.GetData<DataResource>()?.Increment(1);
        CheckRainBonus();

        // The tractor is restless while a full chain of rewards waits on it.
        var full = Lorrish.Chain.Counter == 6;
        // An animation set that is missing counts as not playing.
        var playing = viewTractor!.GetSet(UIAnimationEvent.Custom1)?.isPlaying == true;
        // The check on playing keeps a running animation from being restarted each second, and a
        // tractor that pulls the cart is left alone.
        if (full && !IsPulling && !playing)
        {
            viewTractor.PlayAnimation(UIAnimationEvent.Custom1);
        }
        else if (!full && playing)
        {
            // The chain is no longer full, so the restless animation is stopped before the calm
            // one takes over.
            viewTractor.StopCyclicAnimations();
            viewTractor.PlayAnimation(UIAnimationEvent.Open);
        }

        // Written on each run, so the strength of the movement follows the chain within a second.
        viewTractor.GetSet(UIAnimationEvent.Open)?.SetValueForFirst(UTAnimation.Type.Scale, new Vector4(1, full ? 0.98f : 0.99f, 0, 0));
    }

    private void OnDoghouse()
    {
        // Taps during the animation are dropped, so the counter below grows by one for each
        // animation started and not for each tap.
        if (viewDoghouse!.GetSet(UIAnimationEvent.Custom1)?.isPlaying == true) return;
        Sounds?.Play(soundDoghouse);
        viewDoghouse.PlayAnimation(UIAnimationEvent.Custom1);
        Lorrish.Resource("resources.doghouse").Increment(1);
    }

    /// <summary>Birds, or rain while it falls.</summary>
    private void CheckRainBonus()
    {
        var sound = _rain.Left.current > 0 ? soundRain : soundAmbient;
        if (sound == _heard) return;
        _heard = sound;
        // If Play returns nothing, the earlier source is kept, so that OnDestroy can still stop
        // it.
        _weather = Sounds?.Play(sound, _weather, true) ?? _weather;
    }

    private void InitSilo()
    {
        var received = Silos.SiloReceived;
        foreach (var part in toHide) part.Object.SetActive(!received);
        // A silo not yet received is drawn at 0.7 of its size, to go with the wrapping.
        // OnSiloAnimation brings it to full size when it is unpacked.
        siloIcon!.Transform.LocalScale = new Vector3(received ? 1 : 0.7f);
        btnSilo!.Object.Rect.AnchoredPosition = received ? SiloOnGround : SiloInAir;
        btnSilo.Click += SiloClicked;
        btnSiloView!.OnAnimationCompleted += OnSiloAnimation;
        Silos.OnIdle += ShowSiloMoney;
        Silos.OnCollected += ShowSiloMoney;
        Silos.OnLevelBought += UpdateSiloIcon;
        // The handlers only run on later changes, so the present state is drawn once by hand.
        ShowSiloMoney();
        UpdateSiloIcon();
    }

    private void SiloClicked()
    {
        if (UI!.CurrentPage != Page.Base) return;
        // The order decides: a silo not yet received comes first, then gold that waits, then the
        // plain page. The visible mark itself serves as the test for gold, so ShowSiloMoney also
        // settles which page a tap opens.
        if (!Silos.SiloReceived) Pages.Open(Page.SiloReceived);
        else if (siloMoneyIcon!.Object.ActiveSelf) Pages.Open(Page.SiloCollect, btnSilo);
        else Pages.Open(Page.Silo);
    }

    private void ShowSiloMoney() => siloMoneyIcon!.Object.SetActive(Silos.IdleProfit > 0);

    private void UpdateSiloIcon()
    {
        var grade = Silos.CurrentGrade;
        siloIcon.Show(Silos.PictureOf(grade));
        // The button grows by 0.04 with each grade: grade 5 gives 0.8 and grade 10 gives 1. The
        // divisor is a float, so the fraction is not cut off.
        btnSilo!.Transform.LocalScale = new Vector3((grade / 25f) + 0.6f, (grade / 25f) + 0.6f, 1);
    }

    /// <summary>It falls, bounces, and opens once the player has accepted it.</summary>
    private void OnSiloAnimation(UTView silo, UIAnimationEvent end)
    {
        // The end of Custom1 matches neither branch, so after the bounce the silo rests until
        // SiloReceived starts Custom2. That branch leaves the same look that InitSilo gives to a
        // received silo.
        if (end == UIAnimationEvent.Enable)
        {
            Sounds?.Play(soundSiloBounce);
            silo.PlayAnimation(UIAnimationEvent.Custom1);
        }
        else if (end == UIAnimationEvent.Custom2)
        {
            foreach (var part in toHide) part.Object.SetActive(false);
            siloIcon!.Transform.LocalScale = Vector3.One;
        }
    }
}
