namespace Varnok;

/// <summary>Shows a picture and a text for some seconds, such as a feature that has opened.</summary>
public class WindowNewDepartmentCongratulateSarvane : WindowCongratulateSarvane
{
    /// <summary>Seconds until the window closes by itself.</summary>
    public int timeToHide = 3;

    private string _iconPath = "";
    private string _descriptionText = "";

    /// <summary>Takes the picture's path, the text's key and, where given, the page to return to and the seconds.</summary>
    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _iconPath = parameters.Str() ?? "";
        _descriptionText = parameters.Get<string>(1) ?? "";
        UpdateInfo();
        Close(parameters.Int() is var seconds and > 0 ? seconds : timeToHide);
    }

    public void UpdateInfo()
    {
        txtUpgradeDescription?.Value = _descriptionText.Translate();
        imgUpgradeIcon.Show(_iconPath);
    }
}
