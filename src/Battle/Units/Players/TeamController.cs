namespace Varnok;

/// <summary>Tells all parts of a unit to which team it belongs. No game uses it.</summary>
public class TeamController : VelmoreBase
{
    public int team;

    private List<ITeam>? _teams;

    public void SetTeam(int team)
    {
        this.team = team;
        _teams ??= Object.GetComponentsInChildren<ITeam>();
        foreach (var part in _teams) part.Team = team;
    }

    protected override void OnStart() => SetTeam(team);
}
