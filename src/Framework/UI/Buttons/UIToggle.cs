using Varnok.Engine;

namespace Varnok;

/// <summary>Shows and changes a switch of the player's, such as the one for sounds, on up to three widgets at once.</summary>
public class UIToggle : UIBase
{
    public Toggle? toggle;

    /// <summary>Turns the switch over.</summary>
    public Button? button;

    /// <summary>A slider with the two places 0 and 1.</summary>
    public Slider? slider;

    /// <summary>Number of the sound of a change; below 0 there is none.</summary>
    [ContentKey("sound")]
    public int soundOnButtonClick = 12;

    /// <summary>Told to everybody when the switch changes.</summary>
    public Message message = Message.None;

    public string dataBoolId = "bools.settings.sound";

    // A picture and a text that show the state.
    public Image? targetImage;
    public Sprite? onOptionSprite;
    public Color onSpriteColor = Color.White;
    public Sprite? offOptionSprite;
    public Color offSpriteColor = Color.White;
    public Text? targetTextContainer;

    [ContentKey("text")]
    public string onTextKey = "On";

    [ContentKey("text")]
    public string offTextKey = "Off";

    private DataBool? _data;

    public void OnButtonClick()
    {
        // The first widget takes the other one along.
        var on = !IsOn;
        slider?.Value = on ? 1 : 0;
        toggle?.IsOn = on;
        PlaySound();
    }

    public void OnChange(bool value) => Change(value, value);

    /// <summary>Between its two places a slider says "off", but goes on to the upper one.</summary>
    public void OnChange(float value) => Change(value == 1, value > 0);

    public void PlaySound()
    {
        if (soundOnButtonClick >= 0) Sounds?.Play(soundOnButtonClick);
    }

    protected override void OnStart()
    {
        _data = GetDatas<DataCollection>(ReferenceType.Bools)?.GetItem<DataBool>(dataBoolId);
        if (_data != null)
        {
            toggle?.IsOn = _data.Value;
            slider?.Value = _data.Value ? 1 : 0;
            button?.Click += OnButtonClick;
        }

        toggle?.Changed += OnChange;
        slider?.Changed += OnChange;
        ShowImage(IsOn);
        ShowText(IsOn);
    }

    /// <summary>The language may have changed since the switch was last seen.</summary>
    protected override void OnEnable() => ShowText(IsOn);

    private bool IsOn => toggle?.IsOn ?? slider?.Value > 0;

    /// <summary>The widgets follow each other: each tells of its own change, and is silent when it stands right already.</summary>
    private void Change(bool value, bool aim)
    {
        if (message != Message.None) ExtensionsBase.Reaction(StaticType.UI, message, value);
        _data?.Set(value);
        ShowImage(value);
        if (toggle != null && slider != null)
        {
            slider.Value = aim ? 1 : 0;
            toggle.IsOn = aim;
        }

        ShowText(aim);
        PlaySound();
    }

    private void ShowImage(bool on)
    {
        if (targetImage == null) return;
        var (sprite, color) = on && onOptionSprite != null ? (onOptionSprite, onSpriteColor) : (offOptionSprite, offSpriteColor);
        if (sprite != null) (targetImage.Sprite, targetImage.Color) = (sprite, color);
    }

    private void ShowText(bool on)
    {
        targetTextContainer?.Value = (on ? onTextKey : offTextKey).Translate();
    }
}
