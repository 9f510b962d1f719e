using System.Collections;
using System.Globalization;
using System.Numerics;
using Varnok.Engine;
using static Varnok.ExtensionMethods;

namespace Varnok.LORRISH;

/// <summary>The sun over the garden. While it shines everything is faster, and the gold that is collected flies to it.</summary>
public class WindowSun : WindowLorrish
{
    public Button? btnSun;
    public Image? sunIcon;

    /// <summary>How long it still shines, or rests.</summary>
    public RectTransform? clock;
    public Text? timeLeft;

    [ContentKey("sound")]
    public int soundActivated = -1;

    [ContentKey("sound")]
    public int soundDeactivated = -1;

    private static readonly Color Resting = new(0.78f, 0.8f, 0.9f, 1);

    private bool _shines;

    public override void Init()
    {
        base.Init();
        btnSun!.Object.SetActive(Lorrish.Tutorial.Step > 11);
        btnSun.OnPress(() =>
        {
            if (!_shines) Pages.Open(Page.BonusSun);
        });
        Follow(Lorrish.BonusSun, UpdateSunBonus);
        // After a restart it may still shine.
        if (Lorrish.IsBonusSunActive) Begin();
        Repeat(0, 0.25f, ShowTime);
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.IncomeCollected && Lorrish.IsBonusSunActive && parameters.Get<Image>() is { } coin) CoinAnimation(coin);
        else if (message == Message.TutorialStepComplete && parameters.Get<long>() == 11) btnSun!.Object.SetActive(true);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        TweenService?.GlobalTimeScale(1);
    }

    private void UpdateSunBonus()
    {
        if (Lorrish.IsBonusSunActive)
        {
            Sounds?.Play(soundActivated);
            Begin();
        }
        else if (_shines)
        {
            End();
        }
    }

    private void ShowTime()
    {
        var rest = _shines ? 0 : Lorrish.BonusSun.Reference!.adsPrice!.requirement.Left;
        clock!.Object.SetActive(_shines || rest > 0);
        sunIcon!.Color = rest > 0 ? Resting : Color.White;
        if (clock.Object.ActiveSelf) timeLeft!.Value = _shines ? ((int)Math.Ceiling(Lorrish.BonusSun.Left.current)).ToString(CultureInfo.InvariantCulture) : rest.ToTime();
    }

    private void Begin()
    {
        _shines = true;
        Coroutines?.StartStaticCoroutine(this, Flip());
        TweenService?.GlobalTimeScale(DataLorrish.SunHurry);
    }

    private void End()
    {
        _shines = false;
        Sounds?.Play(soundDeactivated);
        TweenService?.GlobalTimeScale(1);
        // Nobody is thrown out of a harvest: elsewhere the result waits for the garden.
        if (UI!.CurrentPage is Page.Base or Page.Sun) Pages.Open(Page.SunResult);
        else Pages.Queue(now: false, Page.SunResult);
    }

    /// <summary>It looks around now and then.</summary>
    private IEnumerator Flip()
    {
        while (_shines && this.Exists())
        {
            yield return new WaitSeconds(2 + GetRnd(8, false));
            if (!this.Exists()) yield break;
            var size = sunIcon!.Transform.LocalScale;
            sunIcon.Transform.LocalScale = _shines ? new Vector3(-size.X, size.Y, 1) : Vector3.One;
        }
    }

    private void CoinAnimation(Image image)
    {
        var coin = image.CopyTo(btnSun!.Object.Rect);
        image.Object.SetActive(false);
        var tween = coin.Rect.Move(new Vector2(GetRnd(150, true), GetRnd(150, true)), 0.8f, Ease.InQuad, 0, coin.Object.Destroy);
        TweenService!.SetTimeScale(tween, 1 / DataLorrish.SunHurry);
    }
}
