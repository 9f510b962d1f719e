/*
 * Runs the cart through two departures, one with the crops and one after it has brought seeds.
 * HarvestReaction starts each stage from a message, and OnCartAnimation carries on when an
 * animation ends. The first departure needs two things that may come in either order: each open
 * bed reported empty, and no crop left in the air. Both paths therefore end in LeaveWhenLoaded,
 * which checks them together. The tractor is moved under the cart for the trip and returns to the
 * yard after the second departure.
 */
using System.Numerics;
using UTTools;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>The cart of the harvest.</summary>
public partial class WindowBackground
{
    /// <summary>The cart is still empty.</summary>
    private bool _firstHarvestAnimation = true;

    /// <summary>The next departure takes the crops to the market.</summary>
    private bool _firstAnimation;

    /// <summary>The beds that are empty, however often the player has gone to the harvest.</summary>
    private readonly HashSet<int> _harvested = [];

    private int _flying;
    private SceneObject _yard = null!;

    /// <summary>
    /// Read from the tractor's parent, so it needs no flag of its own and follows Couple and
    /// OnCartAnimation at once.
    /// </summary>
    private bool IsPulling => tractor!.Object.Parent == cartParent!.Object;

    private void InitHarvest()
    {
        // Has to be remembered before Couple moves the tractor, or the way back to the yard would
        // be lost.
        _yard = tractor!.Object.Parent!;
        _firstAnimation = !Lorrish.HarvestModeEnabled;
        view!.OnAnimationCompleted += OnCartAnimation;
        if (Lorrish.HarvestModeEnabled) Couple();
    }

    private void HarvestReaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.ToHarvest:
                _firstHarvestAnimation = true;
                Sounds?.Play(cartArrival);
                viewTractor!.StopCyclicAnimations();
                viewTractor.CompleteAnimations();
                Couple();
                viewTractor.PlayAnimation(UIAnimationEvent.Open);
                view!.PlayAnimation(UIAnimationEvent.Open);
                cartIcon.Show("UI/Icons/Elements/Cart_Empty");
                break;
            case Message.HarvestAnimation when parameters.Get<PlantPair>() is { } pair:
                HarvestAnimation(pair);
                break;
            case Message.SlotHarvested when parameters.Get<bool>():
                // A set, so a bed reported twice counts once: reports of 0, 1, 1 and 2 make three
                // beds.
                _harvested.Add(parameters.Int());
                if (_harvested.Count != Lorrish.OpenedSlots) break;
                ExtensionsBase.Reaction(StaticType.UI, Message.AllSlotsHarvested);
                // Set before the cart may leave, because OnCartAnimation reads it when that
                // departure ends.
                _firstAnimation = true;
                LeaveWhenLoaded();
                break;
            case Message.NextSeason:
                _harvested.Clear();
                cartIcon.Show("UI/Icons/Elements/Cart_Seeds");
                view!.PlayAnimation(UIAnimationEvent.Open);
                // The seeds are thrown two seconds after the cart returns, and it drives off two
                // seconds after that. By then _firstAnimation is false, so this departure brings
                // the tractor home.
                DelayedAction(2, () => Tell(Message.SeedsAnimation, cartParent));
                DelayedAction(4, () => view.PlayAnimation(UIAnimationEvent.Custom2));
                break;
        }
    }

    private void Couple()
    {
        tractor!.Object.SetParent(cartParent!.Object, keepWorld: false);
        tractor.AnchoredPosition = TractorAtCart;
    }

    /// <summary>A crop flies onto the cart.</summary>
    private void HarvestAnimation(PlantPair pair)
    {
        _flying++;
        pair.Object.SetParent(cartParent!.Object);
        pair.Object.SiblingIndex = 0;
        pair.shadow!.Object.SetActive(false);
        var place = new Vector2(60, ExtensionMethods.GetRnd(80, false));
        pair.Rect.Move(place, 0.5f + ExtensionMethods.GetRndF(0.2f, false), Ease.OutCubic, 0, () =>
        {
            pair.Object.Destroy();
            if (_firstHarvestAnimation) cartIcon.Show("UI/Icons/Elements/Cart_Full");
            _firstHarvestAnimation = false;
            view!.PlayAnimation(UIAnimationEvent.Custom1);
            Sounds?.Play(cartReached);
            // Only the landing that empties the air tries to leave. With three crops flying, the
            // first two landings just lower the count.
            if (--_flying == 0) LeaveWhenLoaded();
        });
    }

    /// <summary>The cart waits for the last crop, which is still in the air when its plot is empty.</summary>
    private void LeaveWhenLoaded()
    {
        // The last crop may land while other beds are still full, so the count of beds is checked
        // here as well as the crops in the air.
        if (_flying > 0 || _harvested.Count != Lorrish.OpenedSlots || !Lorrish.HarvestModeEnabled) return;
        view!.PlayAnimation(UIAnimationEvent.Custom2);
        Sounds?.Play(cartDeparture);
    }

    private void OnCartAnimation(UTView cart, UIAnimationEvent end)
    {
        if (end != UIAnimationEvent.Custom2) return;
        // The departure with the crops opens the page of the next season. The one after the seeds
        // puts the tractor back where InitHarvest found it.
        if (_firstAnimation)
        {
            Pages.Open(Page.NextSeason, true);
            cart.PlayAnimation(UIAnimationEvent.Custom3);
        }
        else
        {
            tractor!.Object.SetParent(_yard);
            viewTractor!.PlayAnimation(UIAnimationEvent.Custom2);
        }

        _firstAnimation = false;
    }
}
