/*
 * Turns messages about collected income, experience, silo coins and seeds into pictures that fly
 * to the counters. Fly picks the animation by the message and the object sent with it. The flights
 * use copies made by CopyTo, moved with the helpers of Motion and destroyed on arrival, where
 * coins and stars also play the counter's animation and sound. Seeds need a cart first: a message
 * that carries one only stores it, and later ones without it spawn seeds there.
 */
using System.Collections;
using System.Numerics;
using UTTools;
using Varnok.Engine;
using static Varnok.ExtensionMethods;

namespace Varnok.LORRISH;

/// <summary>What flies to the counters.</summary>
public partial class WindowResources
{
    private const int SiloCoins = 20;

    /// <summary>From here the seeds come.</summary>
    private RectTransform? _cart;

    private void Fly(Message message, object?[] parameters)
    {
        switch (message)
        {
            // While the sun bonus is active no coin flies, and its picture is not hidden here.
            case Message.IncomeCollected when !Lorrish.IsBonusSunActive && parameters.Get<Image>() is { } coin:
                CoinAnimation(coin);
                break;
            case Message.ExpCollected when parameters.Get<Image>() is { } star:
                ExpAnimation(star);
                break;
            case Message.SiloCollect when parameters.Get<RectTransform>() is { } silo:
                SiloAnimation(silo);
                break;
            case Message.SeedsAnimation when parameters.Get<RectTransform>() is { } cart:
                _cart = cart;
                break;
            // Must stay below the case that stores the cart. Without a cart, or after it has been
            // destroyed, no seed is made.
            case Message.SeedsAnimation when _cart?.Object.IsDestroyed == false:
                SpawnSeed();
                break;
        }
    }

    private void CoinAnimation(Image image)
    {
        var coin = image.CopyTo(goldAnimationParent!);
        // Hidden only after the copy has been made from it, so the coin seems to leave its place.
        image.Object.SetActive(false);
        coin.Rect.Move(Vector2.Zero, 0.8f, Ease.InQuad, 0, () => Arrive(coin));
    }

    private void Arrive(Image coin)
    {
        coin.Object.Destroy();
        view!.PlayAnimation(UIAnimationEvent.Custom1);
        Sounds?.Play(soundMAC);
    }

    private void ExpAnimation(Image image)
    {
        for (var i = 0; i < 5; i++)
        {
            var star = image.CopyTo(expAnimationParent!);
            var rect = star.Rect;
            var burst = rect.AnchoredPosition + new Vector2(GetRnd(200, true), GetRnd(160, false));
            rect.Move(burst, 0.15f, Ease.OutQuad, 0.05f * i);
            // Both moves are set up at once, and the second waits for the first: star 4 bursts
            // from 0.2 to 0.35 and sets off at 0.35.
            rect.Move(Vector2.Zero, 1, Ease.InCubic, (0.05f * i) + 0.15f, () =>
            {
                star.Object.Destroy();
                view!.PlayAnimation(UIAnimationEvent.Custom2);
                Sounds?.Play(soundEAC);
            });
        }
    }

    /// <summary>Coins burst out of the silo and then fly to the others.</summary>
    private void SiloAnimation(RectTransform silo)
    {
        for (var i = 0; i < SiloCoins; i++)
        {
            var coin = goldIcon!.CopyTo(silo);
            var rect = coin.Rect;
            rect.Size = new Vector2(80);
            rect.LocalScale = new Vector3(0, 0, 1);
            rect.AnchoredPosition = Vector2.Zero;
            var burst = new Vector2((50 + GetRnd(130, false)) * (_50x50() ? -1 : 1), GetRnd(180, false) + 50);
            // The second flight is created only when the burst ends, because the coin changes its
            // parent in between and zero then means the middle of the gold counter's parent.
            var tween = rect.Move(burst, 0.2f, Ease.OutQuad, GetRndF(0.4f, false) + (0.05f * i), () =>
            {
                coin.Object.SetParent(goldAnimationParent!.Object);
                coin.Object.SiblingIndex = 0;
                rect.Move(Vector2.Zero, 0.8f, Ease.InQuad, 0, () => Arrive(coin));
            });
            // The coins have a scale of zero until their delay is over, so those still waiting are
            // not seen on the silo.
            TweenService!.OnStart(tween, () => rect.LocalScale = Vector3.One);
        }

        Coroutines?.StartStaticCoroutine(new object(), ClearSiloAnimation());
    }

    /// <summary>What was cut short on its way is gone after a while.</summary>
    private IEnumerator ClearSiloAnimation()
    {
        // The last coin needs 0.95 + 0.2 + 0.8 = 1.95 seconds besides its random delay, so 5
        // leaves room for the whole burst.
        yield return new WaitSeconds(5);
        // The coroutine has an owner of its own, not the window, so it has to ask whether the
        // window is still there.
        if (!this.Exists()) yield break;
        // All children but goldIcon go, so nothing else may be kept below this parent for good.
        foreach (var coin in goldAnimationParent!.Object.Children)
            if (coin != goldIcon!.Object) coin.Destroy();
    }

    private void SpawnSeed()
    {
        var seed = seedPrefab!.CopyTo(_cart!);
        var rect = seed.Rect;
        rect.AnchoredPosition = new Vector2(GetRnd(140, true), GetRnd(100, true) + 100);
        // The seed is placed by the cart first and then given to the button, from which the flight
        // below is measured.
        seed.Object.SetParent(seedsButton!.Object);
        rect.LocalScale = new Vector3(0, 0, 1);
        var (delay, time) = (GetRndF(0.1f, false), GetRndF(0.1f, false) + 0.4f);
        // The seed grows to double size in 0.15, rests for 0.1, then shrinks to 1 during the
        // flight, which destroys it at its end.
        rect.Resize(new Vector2(2), 0.15f, Ease.Linear, delay);
        rect.Move(new Vector2(GetRnd(100, true), 0), time, Ease.Linear, delay + 0.25f, seed.Object.Destroy);
        rect.Resize(Vector2.One, time, Ease.Linear, delay + 0.25f);
    }
}
