/*
 * Buys permanent bonuses grade by grade, and checks price, effect, saving and the numbering of
 * grades. Bonus builds a row with three grades: the free one that the player starts from, then one
 * for 10 gold and one for 20. Career runs the game with two such rows, 'wind' and 'crew', which
 * differ in their metric, and a purse of 100 gold.
 */
using Xunit;

namespace Varnok.Tests.Records;

public sealed class PermanentBonusTests : IDisposable
{
    private readonly Career _career = new Career(() => [new ReferencePermanentBonuses { items = [Bonus("wind"), Bonus("crew", Metric.Count)] }]).Start();

    private DataPermanentBonus Wind => _career.Record<DataPermanentBonus>(ReferenceType.PermatentBonuses, "wind");

    public void Dispose() => _career.Dispose();

    [Fact]
    public void GradesAreBoughtOneByOneUpToTheLast()
    {
        Assert.Equal((0, 2, false), (Wind.GetBonus(SettingName.Count), Wind.GradesLeft, Wind.IsBought));
        Assert.True(Wind.Buy(_career.Payer));
        Assert.Equal((5, 90, true), (Wind.GetBonus(SettingName.Count), _career.Gold, Wind.IsBought));
        var (name, data) = _career.Store.Events[^1];
        // The newest store event carries the grade just reached, 1, and not the one left behind.
        Assert.Equal(("buy_bonus", "wind", 1L), (name, data["bonus_id"], data["grade"]));

        Assert.True(Wind.Buy(_career.Payer));
        Assert.False(Wind.Buy(_career.Payer));
        // The grades cost 10 and 20, which leaves 70; the third attempt fails because no grade is
        // left, not for lack of gold.
        Assert.Equal((2, 70, 0), (Wind.Grade, _career.Gold, Wind.GradesLeft));
        _career.Restart();
        Assert.Equal(2, Wind.Grade);
    }

    [Fact]
    public void WithoutTheGoldNothingChanges()
    {
        // One gold less than the first paid grade costs; the refusal must leave both grade and
        // gold as they were.
        _career.Player.Resource("resources.gold").Set(9);
        Assert.False(Wind.Buy(_career.Payer));
        Assert.Equal((0, 9), (Wind.Grade, _career.Gold));
    }

    [Fact]
    public void AGradeBeforeTheFirstReadsLikeTheFirst()
    {
        Wind.Grade = -1;
        Assert.Equal(("wind.grades.0", "wind.grades.0"), (Wind.CurrentGrade!.Id, Wind.NextGrade!.Id));
    }

    [Fact]
    public void ACountGoesOnFromWhatThePlayerHas()
    {
        var crew = _career.Record<DataPermanentBonus>(ReferenceType.PermatentBonuses, "crew");
        crew.Buy(_career.Payer);
        Assert.Equal(5, crew.GetBonus(SettingName.Count));
        crew.Buy(_career.Payer);
        // The row states 30 for this grade, but with the Count metric the bonus goes from 5 to 6.
        Assert.Equal(6, crew.GetBonus(SettingName.Count));
    }

    [Fact]
    public void ExportedGradesAreNumberedByPlaceAndFoundByTheirOwnNumber()
    {
        var map = Bonus("wind").Serialize();
        // The third grade gets a number of its own, 7, that differs from its place, 2. After
        // reading, GetGrade goes by place and ItemsByLevel by that number, and both lead to the
        // same object.
        var grades = (List<object?>)((JsonMap)map["grades"]!)["items"]!;
        ((JsonMap)grades[2]!)["grade"] = 7L;
        var read = new ReferencePermanentBonus();
        read.Deserealize(map);
        Assert.Equal((2, "wind.grades.2", 30), (read.GetGrade(2)!.level, read.GetGrade(2)!.Id, read.GetGrade(2)!.settings[SettingName.Count].current));
        Assert.Same(read.GetGrade(2), read.Grades.ItemsByLevel[7]);
        Assert.Equal((20, "shop_others", "UI/Icons/PermanentBonuses/wind_grades_2_icon"),
            (read.GetGrade(2)!.price.amount, read.GetGrade(2)!.price.category, read.GetGrade(2)!.Icon));
    }

    private static ReferencePermanentBonus Bonus(string id, Metric metric = Metric.None)
    {
        var bonus = new ReferencePermanentBonus { id = id, metric = metric, firstGrade = 1, grades = new() { items = [Grade(0, 0), Grade(10, 5), Grade(20, 30)] } };
        // The grades are made without ids, so the row is told that it is filled once they are in
        // it.
        bonus.OnFilled();
        return bonus;
    }

    private static ReferenceBonusGrade Grade(double cost, float count) => new()
    {
        price = new(ReferenceType.Resources, "resources.gold", cost),
        settings = new(new Dictionary<SettingName, Clamper> { [SettingName.Count] = new(count) }),
    };
}
