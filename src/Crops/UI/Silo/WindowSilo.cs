using System.Globalization;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>Makes the silo larger.</summary>
public class WindowSilo : WindowLorrish
{
    public Button? btnUpgrade;
    public Text? description;
    public Text? price;
    public Text? delta;
    public Text? status;
    public Image? iconPrice;
    public Image? iconMain;
    public RectTransform? levelsParent;

    [ContentKey("sound")]
    public int soundUpgrade = -1;

    [ContentKey("sound")]
    public int soundLevelUp = -1;

    private readonly List<ItemSilo> _items = [];

    private DataSilos Silos => Lorrish.Silos;

    public override void Init()
    {
        base.Init();
        Silos.OnLevelBought += UpdateUI;
        btnUpgrade.OnPress(Upgrade);
        foreach (var silo in Silos.Levels.Where(static silo => silo.Reference!.levelUp))
        {
            var place = _items.Count;
            if (UIItemType.ItemSilo.Create<ItemSilo>(levelsParent!, place, silo) is not { } item) continue;
            item.Rect.AnchoredPosition = new Vector2((place * (145 + (5 * place))) + 50, -75);
            _items.Add(item);
        }
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        UpdateUI();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Silos.OnLevelBought -= UpdateUI;
    }

    private void UpdateUI()
    {
        var grade = Silos.CurrentGrade;
        iconMain.Show(Silos.PictureOf(grade));
        iconMain!.Transform.LocalScale = new Vector3((grade / 25f) + 0.6f, (grade / 25f) + 0.6f, 1);
        description!.Value = "silo_text".Translate().Format(Time(Silos.CurrentSilo.Reference!.period).Color(Theme.Ink));
        btnUpgrade!.Object.SetActive(!Silos.MaxLevel);
        for (var i = 0; i < _items.Count; i++) _items[i].Initialize(i);
        if (Silos.NextSilo?.Reference is not { } next)
        {
            delta!.Value = "";
            status!.Value = "silo_maxed".Translate();
            return;
        }

        var rank = DataLorrish.RankLevel;
        var allowed = Silos.CurrentLevel + 2 < rank;
        delta!.Value = "+" + Time(next.delta);
        btnUpgrade.Interactable = allowed && next.price.Check(Profile!);
        status!.Value = allowed ? "silo_readyToUpgrade".Translate() : "silo_levelRequirement".Translate().Format(Silos.CurrentLevel + 3);
        price!.Value = next.price.GetAmount(Profile!).ToString(CultureInfo.InvariantCulture);
        iconPrice.Show(next.price.Icon);
    }

    private void Upgrade()
    {
        var grows = Silos.NextSilo?.Reference!.levelUp == true;
        if (Silos.Buy(Profile!)) Sounds?.Play(grows ? soundLevelUp : soundUpgrade);
    }

    private static string Time(long minutes) => ExtensionMethods.GetTimeString(minutes * 60, minutes % 60 == 0 ? 1 : 2, spaceAfterNumber: true).TrimEnd();
}
