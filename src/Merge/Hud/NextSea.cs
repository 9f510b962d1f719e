using Varnok.Engine;

namespace Varnok;

/// <summary>The sea that the player will reach next, and how many ships there are until then.</summary>
public sealed class NextSea : GoalPlate
{
    public Seas? seas;

    protected override void OnStart()
    {
        Follow(GetDatas<DataUnitsMerge>(ReferenceType.Units), Look);
        base.OnStart();
    }

    protected override bool Describe()
    {
        if (seas?.Next is not { } next) return false;
        picture?.Sprite = next.lands[0];
        picture?.Color = next.light;
        var (from, best) = (seas.Current.level, seas.Best);
        Describe(next.name.Translate(), "sea_distance".Translate().Format(best, next.level), (best - from) / (double)(next.level - from));
        return true;
    }

    protected override void OnTap() => ExtensionsBase.Reaction(StaticType.UI, Message.ShowWarning, seas?.Ahead ?? "", 4);
}
