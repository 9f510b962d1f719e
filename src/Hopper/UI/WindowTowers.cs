using Varnok.Engine;
using Varnok.UI;

namespace Varnok.VENNIC;

/// <summary>The storeys of the player's tower. While one is built the window steps aside, so that he can see it.</summary>
public class WindowTowers : StripWindow
{
    public ScrollView? towerScroller;
    public Transform? towerPlacer;
    public Transform? towerInformerPlacer;
    public ToggleGroup? towerToggleGroup;
    public LayoutElement? towerPlaceLayoutElement;
    public string dataTowerId = "towers.main";

    private readonly Dictionary<string, ItemTower> _towers = [];
    private DataTowerVennic? _allTowersData;
    private ItemTowerInformer? _towerInformer;
    private ReferenceTowerGradeVennic? _towerToPurchase;

    public DataTowerVennic? AllTowersData => _allTowersData ??= GetData<DataTowerVennic>(ReferenceType.Towers, dataTowerId);

    protected override LayoutElement? Strip => towerPlaceLayoutElement;

    protected override int ItemCount => _towers.Count;

    private List<ReferenceTowerGradeVennic> Grades => AllTowersData?.Reference?.grades.items ?? [];

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        switch (message)
        {
            case Message.Annoncement when UI?.CurrentPage == Page.Tower && parameters.OfType<bool>().Any():
                Show(!parameters.Get<bool>());
                break;
            case Message.ItemClick when parameters.Get<ReferenceTowerGradeVennic>() is { } grade:
                _towerToPurchase = grade;
                CurrentItem = Math.Max(0, Grades.IndexOf(grade));
                _towers.GetValueOrDefault(grade.Id)?.UpdateData();
                UpdateInfo();
                break;
        }
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        ExtensionsBase.Reaction(StaticType.UI, Message.PauseGame, true);
        if (towerPlacer == null || Grades.Count == 0) return;
        if (_towers.Count == 0)
            foreach (var grade in Grades)
                if (UIItemType.ItemTower.Create<ItemTower>(towerPlacer, grade, towerToggleGroup) is { } item) _towers[grade.Id] = item;
        UpdateItemsOrders();
        // The one that can be built next is what the player has come for.
        CurrentItem = Math.Max(0, Grades.IndexOf(AllTowersData!.CurrentGrade!));
        SelectItem(CurrentItem);
        Snap();
    }

    public override void AfterHide(object?[] parameters)
    {
        base.AfterHide(parameters);
        ExtensionsBase.Reaction(StaticType.UI, Message.PauseGame, false);
    }

    public void UpdateItemsOrders()
    {
        foreach (var (place, grade) in Grades.OrderBy(static grade => grade.order).Index()) _towers[grade.Id].Object.SiblingIndex = place;
    }

    public void UpdateInfo()
    {
        if (_towerToPurchase == null || towerInformerPlacer == null) return;
        if (_towerInformer != null) _towerInformer.UpdateItem(_towerToPurchase);
        else _towerInformer = UIItemType.ItemTowerInformer.Create<ItemTowerInformer>(towerInformerPlacer, _towerToPurchase);
    }

    protected override void SelectItem(int index) => _towers[Grades[index].Id].Select();
}
