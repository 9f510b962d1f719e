/*
 * Turns page changes into level loading and decides when the ball may listen and the clock may
 * run. Reaching the base page calls StartGame, which starts Load as a routine; Load swaps the
 * field, hands it to the one reused ball and ends in RefreshInput. _isLoading bars a second load
 * meanwhile, and _isTimed remembers whether the clock of _currentData runs. EndGame tells the ball
 * and, after a pause, opens the result page.
 */
using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.DIRKON;

/// <summary>Leads through the mazes: loads the player's level, gives the ball to it and shows the result.</summary>
public class GameControllerDirkon : StaticBehaviour
{
    private const string Ball = "Prefabs/Units/unit.logic";
    private const float ResultAfter = 1;

    public CameraSystemDirkon? cameraSystem;

    /// <summary>For developers: no advertisements, and a button to skip levels.</summary>
    public bool cheat;

    public ReferenceGetter? dataCheat;

    private DataLevels? _dataLevels;
    private DataLevel? _currentData;
    private bool _isLoading;
    private bool _isTimed;

    /// <summary>Seconds that the player had played when he last left the level.</summary>
    private double _played;

    public FieldDirkon? CurrentLevel { get; private set; }

    public UnitDirkon? CurrentUnit { get; private set; }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        switch (message)
        {
            case Message.ProfileLoaded:
                dataCheat?.GetData<DataBool>()?.Set(cheat);
                break;
            case Message.SetPage:
                if (parameters.Get<Page>() == Page.Base) StartGame();
                RefreshInput();
                break;
        }
    }

    /// <summary>Loads the player's level, unless it stands there already.</summary>
    public void StartGame()
    {
        Log.Info("StartGame", this);
        if (_dataLevels == null)
        {
            _dataLevels = GetDatas<DataLevels>(ReferenceType.Scenes);
            Follow(_dataLevels, OnChangeLevels);
        }

        // The null test matters before the first load: with no level loaded and none left to play
        // both sides are null, and the error below must still be reached.
        if (_isLoading || (_dataLevels?.CurrentLevel == _currentData && _currentData != null)) return;
        if (_dataLevels?.CurrentLevel == null)
        {
            Log.Error("All levels complete!", this);
            return;
        }

        // Set before the routine starts and cleared at both ends of Load; an exit that left it set
        // would block later loads.
        _isLoading = true;
        StartRoutine(Load());
    }

    /// <summary>The field is painted or skipped.</summary>
    public void EndGame()
    {
        CurrentUnit?.EndGame();
        // The level is handed over now, because ShowResult waits and _currentData may hold another
        // one by then.
        if (_currentData is { } finished) StartRoutine(ShowResult(finished));
    }

    public void OnChangeLevels() { }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        cameraSystem ??= Object.GetComponentInChildren<CameraSystemDirkon>();
        World.Woke += OnWoke;
        WhenDestroyed(() => World.Woke -= OnWoke);
    }

    /// <summary>Nobody plays while the machine sleeps.</summary>
    private void OnWoke(double seconds)
    {
        // Moving the start later keeps the sleep out of the time: a start of 100 and a sleep of 60
        // give 160.
        if (_isTimed && CurrentLevel is { IsFinished: false }) _currentData?.StartTime += seconds;
    }

    private IEnumerator Load()
    {
        yield return null;
        // The player may have chosen another one meanwhile.
        var level = _dataLevels!.CurrentLevel!;
        var path = level.Reference?.prefab ?? "";
        if (World.Templates.Find(path) is not { } template)
        {
            Log.Error("Prefab of {0} is NULL: {1}".Format(level.ReferenceId, path), this);
            _isLoading = false;
            yield break;
        }

        // The old field goes only once the new template is found, so a missing prefab leaves the
        // old level standing and _currentData still naming it.
        CurrentLevel?.Object.Destroy();
        _currentData = level;
        _isTimed = false;
        _played = 0;
        CurrentLevel = template.Create<FieldDirkon>();
        CurrentLevel.GameController = this;
        yield return null;

        CurrentUnit ??= World.Templates.Create<UnitDirkon>(Ball);
        CurrentUnit.StartGame(CurrentLevel);
        if (CurrentLevel.CameraPosition is { } place)
        {
            cameraSystem?.SetPosition(place.Position);
            cameraSystem?.Fit(CurrentLevel.Extent);
        }

        _isLoading = false;
        RefreshInput();
    }

    /// <summary>The ball listens, and the time counts, while the field is played and not finished.</summary>
    private void RefreshInput()
    {
        var isReady = !_isLoading && CurrentLevel is { IsFinished: false };
        var plays = isReady && UI?.CurrentPage == Page.GameMode;
        CurrentUnit?.EnableInput(plays);
        // Only a change of state touches the clock; while a field loads or once it is finished,
        // its start time stays as it is.
        if (!isReady || _currentData is not { } level || _isTimed == plays) return;
        _isTimed = plays;
        if (plays)
        {
            level.Begin();
            level.StartTime -= _played;
        }
        else
        {
            // The start was already moved back by earlier visits, so this is the total: 12 seconds
            // and then 5 more give 17.
            _played = ExtensionMethods.CurrentTime() - level.StartTime;
        }
    }

    private IEnumerator ShowResult(DataLevel finished)
    {
        yield return new WaitSeconds(ResultAfter);
        Pages.Open(Page.Result);
        Analytics?.SendEvent("level_finish", new Dictionary<string, object>
        {
            ["level"] = finished.ReferenceId,
            ["skin"] = "units.Bison",
            ["time"] = finished.Duration,
        });
    }
}
