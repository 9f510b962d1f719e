/*
 * A notice that fills an icon and two lines from loosely typed page parameters, then closes itself
 * after some seconds. AfterShow fills it when it appears, and Reaction refills it when a new
 * request comes while it is on screen. Fill picks the wording by the players it is given: victim
 * and killer, a victim alone, or none, when the strings, colour and flag among the parameters are
 * used as they come.
 */
using Varnok.Engine;

namespace Varnok.HASLOW;

/// <summary>Tells for a moment who took whom, or what the player has found.</summary>
public class WindowInformer : Window
{
    private static readonly Color Red = new(1, 0.3f, 0.25f);

    public Image? informerIcon;
    public Text? informerTopText;
    public Text? informerBottomText;

    /// <summary>Seconds on the screen where the request names none.</summary>
    public int showTimeByDefault = 2;

    /// <summary>Who opens this page with something else speaks to another window. A new notice takes the place of the one before.</summary>
    public override void Reaction(Message message, object?[] parameters)
    {
        // Read before the base call, since that call may change it; the refill below needs a
        // window that was up before and still is.
        var isNew = message == Message.SetPage && OnScreen;
        var isMeant = message != Message.SetPage || parameters.Get<string>() != null || parameters.Get<PlayerHaslow>() != null;
        base.Reaction(message, isMeant ? parameters : [Page.None]);
        if (isNew && OnScreen) Fill(parameters);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        Fill(parameters);
    }

    private void Fill(object?[] parameters)
    {
        var (victim, killer) = (parameters.Get<PlayerHaslow>(), parameters.Get<PlayerHaslow>(1));
        var (top, topColor, bottom, bottomColor, hasIcon) = (parameters.Get<string>() ?? "", Color.White, parameters.Get<string>(1) ?? "", parameters.Get<Color>(), parameters.Get<bool>());
        if (victim != null && killer != null)
        {
            (top, topColor) = (killer.IsMine ? "caption_you_kill".Translate() : $"{killer.Nick} {"caption_kill_to".Translate()}", killer.Color);
            (bottom, bottomColor, hasIcon) = victim.IsMine ? ("caption_you", Red, true) : (victim.Nick, victim.Color, true);
        }
        else if (victim != null)
        {
            hasIcon = !victim.IsMine;
            if (victim.IsMine) (top, topColor, bottom, hasIcon) = ("caption_killed", Red, "", false);
            else (top, bottom, bottomColor) = ("caption_you_kill", victim.Nick, victim.Color);
        }

        informerIcon?.Object.SetActive(hasIcon);
        Write(informerTopText, top, topColor);
        Write(informerBottomText, bottom, bottomColor);
        // The request's number counts from 1 up: 5 closes after 5 seconds, while 0 falls back to
        // showTimeByDefault.
        Close(parameters.Int() is >= 1 and var seconds ? seconds : showTimeByDefault);
    }

    private static void Write(Text? widget, string text, Color color)
    {
        // An empty line hides its widget, as the lower one when the player himself is the victim
        // and no killer is given.
        widget?.Object.SetActive(text.Length > 0);
        if (widget != null) (widget.Value, widget.Color) = (text.Translate(), color);
    }
}
