using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Who plays: name, rank, money.</summary>
public class WindowAccountInfo : Window
{
    public Text? login;
    public Text? level;
    public Text? credits;

    /// <summary>What the player has learned, and what the next rank asks for.</summary>
    public Text? experience;

    /// <summary>Says so; gone at the highest rank.</summary>
    public SceneObject? nextRank;

    public Image? expa;
    public Image? rank;

    [ContentKey("row")]
    public string dataLoginId = "strings.login";

    private DataString? _dataLogin;
    private DataResource? _dataCredits;

    public override void Init()
    {
        base.Init();
        _dataLogin = GetData<DataString>(ReferenceType.Strings, dataLoginId);
        _dataCredits = GetData<DataResource>(ReferenceType.Resources, "resources.credits");
        Follow(_dataLogin, UpdateInfo);
        Follow(_dataCredits, UpdateInfo);
        UpdateInfo();
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message is Message.RankUp or Message.TranslateAll) UpdateInfo();
    }

    public void UpdateInfo()
    {
        login?.Value = _dataLogin is { } name ? PlayerName.Friendly(name.Value) : "UNKNOWN";
        LevelInit();
        credits?.Value = (_dataCredits?.Value ?? 0).ToFormatNumberSimple();
    }

    public void LevelInit()
    {
        if (ExtensionsBase.Instance<IRankSystem>(StaticType.RankSystem)?.Current is not { } current) return;
        (double known, double next) = (current.Expa?.current ?? 0, current.Expa?.max ?? 0);
        expa?.FillAmount = next > current.Cost ? Math.Clamp(current.Expa!.Percent, 0, 1) : 1;
        experience?.Value = next > current.Cost ? $"{known.ToFormatNumberSimple()} / {next.ToFormatNumberSimple()}" : known.ToFormatNumberSimple();
        nextRank?.SetActive(next > current.Cost);
        level?.Value = current.Name.Translate();
        if (current.IconSprite is { } badge) rank?.Sprite = badge;
    }

    /// <summary>Puts the separator between groups of three digits.</summary>
    public static string GetMoneyFormat(string money, string separator)
    {
        for (var i = money.Length - 3; i > 0; i -= 3) money = money.Insert(i, separator);
        return money;
    }
}
