/*
 * Checks the services that tie the game to what lies around it: analytics, remote settings,
 * reminders, vibration, signing in, rating and screenshots. A test adds the rows and services it
 * needs to the Services harness, calls Start, and then drives the host's time, switches or keys.
 * Results are read from the harness's recorded events, the player's records, the headless device
 * and window, the log lines, or the messages heard by the listener.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Services;

public sealed class OutsideServicesTests : IDisposable
{
    private readonly Services _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void EveryEventSaysHowLongThePlayerHasPlayedAndReachesTheServicesThatAreThere()
    {
        _game.Player.WithResource("resources.time.registration", 0);
        _game.Start();
        // Replaces the list made by Start. Nothing stands behind the first entry, so it is logged
        // as missing, yet the event must still reach the second, which the harness's recorder
        // answers for.
        _game.Host.World.Find<Analytics>()!.eventsAnalitycs = [StaticType.AnalyticsAmplitude, StaticType.AnalyticsQuarnel];
        _game.Host.Run(30);
        VelmoreBase.Analytics!.SendEvent("sail", new() { ["ship"] = 3 });
        Assert.Equal(("sail", 30), (_game.Events[^1].Name, Math.Round((double)_game.Events[^1].Data["play_time"])));
        Assert.Equal(["Analytics AnalyticsAmplitude is null"], _game.Host.Errors);
    }

    [Fact]
    public void RemoteSettingsChangeOnlyWhatTheyName()
    {
        // Only a takes a new value. The text under b is not a number, c is absent from the file,
        // other is not among longKeys, and nobody has no row in the player's tables.
        _game.Host.World.Files.Write(RemoteSettingsFile.FileName, """{"a": 7, "b": "many", "other": 1}""");
        _game.Add<QuarnelRemoteSettingsAPI>(api => api.longKeys = ["a", "b", "c", "nobody"]);
        _game.With(("a", 1), ("b", 2), ("c", 3)).Start();
        _game.Host.Run(1.5);
        Assert.Equal((7, 2, 3), (_game.Long("a").Value, _game.Long("b").Value, _game.Long("c").Value));
    }

    [Fact]
    public void RemindersComeOnceEachWhileThePlayerWantsThem()
    {
        _game.Add<NotificationSystem>(system =>
        {
            system.notifications = new ReferenceGetter(ReferenceType.Bools, "on");
            system.startNotifications =
            [
                new Notification
                {
                    // The parts fall due after 1.5 and 3 hours, so a sleep of two hours reaches
                    // the first but not the second; the third is switched off.
                    title = "Boxes", text = "wait",
                    parts = [new NotificationPart { channelId = "early", hours = 1.5f }, new NotificationPart { channelId = "late", hours = 3 }, new NotificationPart { available = false }],
                },
            ];
        });
        _game.Start();
        // Switched off and on, or on twice, they must not come twice.
        _game.Bool("on").Set(true);
        // Reminders are shown only while the game is out of focus, so this has to come before the
        // sleep.
        _game.Host.World.SetFocus(false);
        _game.Host.Sleep(TimeSpan.FromHours(2));
        _game.Host.Step(2);
        Assert.Contains(("Boxes", "wait"), _game.Host.Device.Notified);
        var received = _game.Events.Where(static e => e.Name == "notification" && (string)e.Data["status"] == "receive").Select(static e => e.Data["id"]).ToList();
        // The list equals its distinct form only if no id was received twice.
        Assert.Equal(received.Distinct(), received);
        Assert.Contains("early", received);

        var before = _game.Host.Device.Notified.Count;
        _game.Bool("on").Set(true);
        _game.Bool("on").Set(false);
        // Nine hours lie well past the latest part, so an unchanged count means that switching off
        // cancelled what was pending.
        _game.Host.Sleep(TimeSpan.FromHours(9));
        _game.Host.Step(2);
        Assert.Equal(before, _game.Host.Device.Notified.Count);

        // Nobody is called back to a game that he is playing.
        _game.Host.World.SetFocus(true);
        _game.Bool("on").Set(true);
        _game.Host.Sleep(TimeSpan.FromHours(9));
        _game.Host.Step(2);
        Assert.Equal(before, _game.Host.Device.Notified.Count);
    }

    [Fact]
    public void VibrationFollowsItsSequenceAndThePlayersSwitch()
    {
        var vibration = _game.Add<VibrationSystem>(system => system.dataBoolId = "on");
        _game.Start();
        // A length of 99.9 is cut down to 99 rather than rounded, and a pattern without a length
        // lasts 100. The third has not begun after 0.35 seconds, and switching off then keeps it
        // from ever starting.
        vibration.Vibrate([new VibroPattern { length = 99.9f }, new VibroPattern(), new VibroPattern { length = 300 }]);
        _game.Host.Run(0.35);
        _game.Bool("on").Set(false);
        _game.Host.Run(1);
        Assert.Equal(["Vibration: 99 ms", "Vibration: 100 ms"], _game.Host.Lines.Select(static line => line.Text).Where(static text => text.StartsWith("Vibration")));
    }

    [Fact]
    public void SigningInIsRewardedOnce()
    {
        _game.Player.WithResource("gems", 0).With(new ReferenceBool { id = "bools.facebook.connected" });
        _game.Add<FacebookAPI>();
        _game.Start();
        for (var i = 0; i < 3; i++)
        {
            ExtensionsBase.Reaction(StaticType.UI, Message.Authentification, SocialNetwork.Facebook, new ReferenceRewardUniversal(ReferenceType.Resources, "gems", 5));
            // The first two requests come with no frame between them and the third after a second
            // has run, so neither a repeat in the same frame nor a later one may add to the 5
            // gems.
            if (i > 0) _game.Host.Run(1);
        }

        Assert.Equal(5, _game.Player.Resource("gems").Value);
        Assert.True(_game.Bool("bools.facebook.connected").Value);
    }

    [Fact]
    public void RatingIsAskedForAgainOnlyAfterThePauseAndNeverOnceItIsDone()
    {
        _game.Add<EventsQueue>();
        _game.Player.WithResource("asked", 0).With(new ReferenceBool { id = "bools.rateUs" });
        _game.Start();
        var helper = new RateUsHelperBase { refRateUsTime = new RequirementTimeResource { timeResource = "asked", seconds = 60 } };
        Assert.Equal(1, Ask());
        Assert.Equal(1, Ask());
        _game.Host.Run(61);
        Assert.Equal(2, Ask());
        // The pause of 60 seconds is over again here, so the unchanged count of 2 is owed to the
        // rateUs record alone.
        _game.Host.Run(61);
        _game.Bool("bools.rateUs").Set(true);
        Assert.Equal(2, Ask());

        // Returns the total of rating pages requested so far, not the number caused by this call;
        // two frames pass first so that the queue can bring the request out.
        int Ask()
        {
            helper.Init(VelmoreBase.Payer!);
            _game.Host.Step(2);
            return _game.Ear.Heard.Count(static heard => heard.Message == Message.RequestPage && heard.Parameters.Get<Page>() == Page.RateUs);
        }
    }

    [Fact]
    public void AKeyTakesAPictureOfTheFinishedFrame()
    {
        _game.Add<ScreenshotMaker>();
        _game.Start();
        _game.Host.Hand.Press(Key.F3);
        var file = Assert.Single(((HeadlessWindow)_game.Host.World.Window).Pictures);
        // Accepts either path separator, and a number with or without a fraction.
        Assert.Matches(@"Screenshots[/\\]Screen_\d+(\.\d+)?\.png$", file);
    }
}
