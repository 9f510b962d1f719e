/*
 * Checks that a player's progress outlives a stop: what is written, when, and what the next start
 * reads back. A typical test changes a record, lets the host run past an autosave, calls Restart
 * and looks the record up again. Restart itself does not save, so a change made just before it is
 * lost unless the code under test writes at once. Each collection has a JSON file of its own, and
 * several tests prepare or disturb these files to see which values win.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Records;

public sealed class ProfileTests : IDisposable
{
    /// <summary>
    /// Configured but not started, because some tests must place files, rows or subscribers before
    /// the first start.
    /// </summary>
    private readonly Player _player = new Player()
        .WithResource("gold", 250)
        .WithResource("resources.time.registration", 0)
        .WithResource("resources.time.lastSession", 0);

    public void Dispose() => _player.Dispose();

    [Fact]
    public void TheFirstStartMakesEveryRecordAndEveryFile()
    {
        _player.Start();
        Assert.Equal(250, _player.Resource("gold").Value);
        Assert.Equal([Message.ProfileLoaded], _player.Listener.Messages);
        Assert.InRange(ExtensionMethods.CurrentTime() - _player.Profile.RegistrationDate, 0, 1);
        // The pattern takes names ending in "s.json", which fits the five collection files; other
        // files in the folder are not compared.
        Assert.Equal(["Bools.json", "Longs.json", "Purchases.json", "Resources.json", "Strings.json"], _player.Host.World.Files.List("", "*s.json"));
        Assert.Empty(_player.Host.Errors);
    }

    [Fact]
    public void ProgressGoesFromNothingToTheEnd()
    {
        var hub = new SceneObject("hub").AddComponent<Hub>();
        var screen = new Listener();
        // Has to subscribe before Start, since the progress is sent while the profile loads.
        hub.AddSubscriber(screen);
        _player.Start();
        var shares = screen.Heard.Where(heard => heard.Message == Message.LoadingProgress).Select(heard => heard.Parameters[0]).ToList();
        Assert.Equal([0, 0], shares.Take(2));
        // Rounding to three places hides the float error of the added steps. The end is reported
        // twice, so the last two values are both 1.
        Assert.Equal([0.1f, 0.2f, 0.3f, 0.4f, 0.5f, 0.6f, 0.7f, 0.8f, 0.9f, 1f, 1f], shares.Skip(2).Select(share => MathF.Round((float)share!, 3)));
    }

    [Fact]
    public void AChangeIsWrittenAtTheNextAutosave()
    {
        _player.Start();
        // Lets an autosave pass first, so that the next change falls between two of them and is
        // lost by the restart: 250, not 300.
        _player.Host.Run(11);
        _player.Resource("gold").Increment(50);
        _player.Restart();
        Assert.Equal(250, _player.Resource("gold").Value);

        _player.Resource("gold").Increment(50);
        _player.Host.Run(11);
        _player.Restart();
        Assert.Equal(300, _player.Resource("gold").Value);
    }

    [Fact]
    public void AGrantedOfferIsWrittenAtOnceWithWhatItGave()
    {
        _player.With(new ReferencePurchase { id = "pack", rewards = new() { items = [new(ReferenceType.Resources, "gold", 40)] } }).Start();
        var offer = _player.Record<DataPurchase>(ReferenceType.Purchases, "pack");
        offer.Final(_player.Profile, "t1");
        // The same transaction id again gives nothing: one count and 250 + 40 = 290 gold. No time
        // passes before the restart, so both the count and the gold must have been written by
        // Final itself.
        offer.Final(_player.Profile, "t1");
        _player.Restart();
        offer = _player.Record<DataPurchase>(ReferenceType.Purchases, "pack");
        Assert.Equal((1, 290), (offer.Count, _player.Resource("gold").Value));
        // The id is remembered across the restart, so a repeated delivery is still ignored. The
        // two calls without an id have nothing to be compared with and count each time: 1 + 2 = 3.
        offer.Final(_player.Profile, "t1");
        Assert.Equal(1, offer.Count);
        offer.Final(_player.Profile);
        offer.Final(_player.Profile);
        Assert.Equal(3, offer.Count);
        Assert.Equal(["t1"], offer.Transactions!);
    }

    /// <summary>A game may have offers of its own: they take the place of the common ones, also when one is granted.</summary>
    [Fact]
    public void ALaterCollectionOfATypeTakesTheFirstOnesPlace()
    {
        using var player = new Player(profile: static () => new OwnOffers()).With(new ReferencePurchase { id = "pack" }).WithResource("gold", 1).Start();
        Assert.IsType<Offers>(player.Profile.GetDatas<DataPurchases>(ReferenceType.Purchases));
        // The own collection is added last but appears third, where the common purchases stood,
        // and the key occurs once.
        Assert.Equal(["resources", "strings", "purchases", "bools", "longs"], player.Profile.Serialize().Keys);
        player.Record<DataPurchase>(ReferenceType.Purchases, "pack").Final(player.Profile);
        player.Restart();
        Assert.Equal(1, player.Record<DataPurchase>(ReferenceType.Purchases, "pack").Count);
        Assert.Empty(player.Host.Errors);
    }

    [Fact]
    public void TwoRecordsWithOneIdKeepTheirValues()
    {
        // Both records claim id "0", and the registration time has no record in the file. After
        // loading, both values are there and the three resources of the player have three entries.
        File.WriteAllText(Path.Combine(_player.Host.Device.DataFolder, "Resources.json"),
            """{ "items": [{ "id": "0", "refId": "gold", "value": 7 }, { "id": "0", "refId": "resources.time.lastSession", "value": 5 }] }""");
        _player.Start(load: false);
        var records = new DataResources();
        records.Load();
        Assert.Equal((7, 5, 3), (records.GetItem<DataResource>("gold")!.Value, records.GetItem<DataResource>("resources.time.lastSession")!.Value, records.DictionaryId.Count));
    }

    [Fact]
    public void AFailedSaveIsTriedAgain()
    {
        _player.Start();
        _player.Host.Run(11);
        _player.Host.World.Files.Settle();
        // A directory under this name keeps a file of the same name from being written, so the
        // save fails until the directory is deleted. The 50 gold must stay pending meanwhile, as
        // nothing changes them again.
        var blocked = Path.Combine(_player.Host.Device.DataFolder, ".commit.new");
        Directory.CreateDirectory(blocked);
        _player.Resource("gold").Increment(50);
        _player.Host.Run(10);
        _player.Host.World.Files.Settle();
        Assert.NotEmpty(_player.Host.Errors);
        Directory.Delete(blocked);
        _player.Host.Run(11);
        _player.Restart();
        Assert.Equal(300, _player.Resource("gold").Value);
    }

    [Fact]
    public void AGameThatStandsStillIsSavedAllTheSame()
    {
        _player.Start();
        // Stops the game's time; autosaves must therefore not depend on scaled time.
        _player.Host.World.Time.Scale = 0;
        _player.Resource("gold").Increment(50);
        _player.Host.Run(11);
        _player.Restart();
        Assert.Equal(300, _player.Resource("gold").Value);
    }

    [Fact]
    public void AFaultElsewhereDoesNotEndTheSaving()
    {
        _player.Start(load: false);
        // This listener throws at each message it gets, and as load is false it is in place before
        // the following Run.
        _player.Profile.AddSubscriber(new Listener(then: (_, _) => throw new InvalidOperationException("a screen fails")));
        _player.Host.Run(2);
        var resources = _player.Profile.GetDatas<DataResources>(ReferenceType.Resources)!;
        var broken = resources.Create(new ReferenceResource { id = "broken", type = ReferenceType.Resources })!;
        broken.ReferenceId = null!;
        _player.Resource("gold").Increment(50);
        // The gold is raised before the broken record goes in, and the record is removed before
        // the last Run. Saving must thus still be going after the faults, or the 300 would not be
        // found.
        resources.Items.Add(broken);
        _player.Host.Run(20);
        resources.Items.Remove(broken);
        Assert.True(_player.Host.Errors.Count() > 1);
        _player.Host.Run(11);
        _player.Restart();
        Assert.Equal(300, _player.Resource("gold").Value);
    }

    [Fact]
    public void TheOldSingleFileIsTakenOverOnce()
    {
        _player.Host.World.Files.Write("profile.json", """{"resources": {"items": [{"id": "0", "referenceId": "gold", "type": 1, "value": 77.0, "prevValue": 0.0}]}}""");
        _player.Start();
        _player.Host.Run(11);
        Assert.Equal([Message.ProfileLoaded], _player.Listener.Messages);
        Assert.Equal(77, _player.Resource("gold").Value);
        // Tells the sources apart: a second takeover of profile.json would bring back 77, while
        // the new files hold 78.
        _player.Resource("gold").Increment(1);
        _player.Host.Run(11);
        _player.Restart();
        Assert.Equal(78, _player.Resource("gold").Value);
    }

    [Fact]
    public void ADamagedFileDoesNotBringTheOldSingleFileBack()
    {
        _player.Start();
        var files = _player.Host.World.Files;
        files.Write("profile.json", """{"resources": {"items": [{"id": "0", "referenceId": "gold", "type": 1, "value": 77.0, "prevValue": 0.0}]}}""");
        // Leaves the resources with neither their file nor its good copy, while the other
        // collections keep theirs. The gold then starts at its default of 250 instead of the 77 in
        // profile.json.
        files.Move("Resources.json", "Resources.json.damaged");
        files.Delete("Resources.json.good");
        _player.Restart();
        Assert.Equal(250, _player.Resource("gold").Value);
    }

    [Fact]
    public void NoCollectionIsWrittenWithoutItsTable()
    {
        _player.Start();
        var table = _player.Tables[ReferenceType.Resources];
        // Three starts follow each other: with the table, without it, and with it again. The Run
        // in the second one spans an autosave, which must not replace the stored resources with an
        // empty collection.
        _player.Tables.Remove(ReferenceType.Resources);
        _player.Restart();
        _player.Host.Run(11);
        _player.Tables[ReferenceType.Resources] = table;
        _player.Restart();
        Assert.Equal(250, _player.Resource("gold").Value);
        Assert.True(_player.Profile.RegistrationDate > 0);
    }

    [Fact]
    public void RecordsOfRowsThatThisVersionLacksAreKeptBeside()
    {
        _player.WithResource("pearls", 3).Start();
        ((ReferenceResources)_player.Tables[ReferenceType.Resources]).items.RemoveAll(row => row.id == "pearls");
        _player.Restart();
        Assert.DoesNotContain("pearls", _player.Host.World.Files.Read("Resources.json"));
        Assert.Contains("pearls", _player.Host.World.Files.Read("Resources.json.damaged"));

        // The freed number goes to a new row, and no two records share one.
        _player.WithResource("coral", 1).WithResource("shells", 1).Restart();
        var ids = _player.Profile.GetDatas<DataResources>(ReferenceType.Resources)!.Items.Select(record => record.Id).ToList();
        Assert.Equal(ids.Count, ids.Distinct().Count());
    }

    /// <summary>
    /// Adds nothing to its base; the type alone lets Assert.IsType, which wants the exact class,
    /// tell the two collections apart.
    /// </summary>
    private sealed class Offers : DataPurchases;

    private sealed class OwnOffers : ProfileBase
    {
        /// <summary>
        /// Field initializers of a derived class run before the base constructor, so the collection
        /// exists however early GetCollections is called. Being a field, it is also the same
        /// instance on each call.
        /// </summary>
        private readonly Offers _offers = new();

        /// <summary>
        /// The order matters: the own entry must follow the common one to take its place.
        /// </summary>
        protected override List<(string Key, DataCollection Collection)> GetCollections() => [.. base.GetCollections(), ("purchases", _offers)];
    }
}
