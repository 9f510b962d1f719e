namespace Varnok.DROMLET;

/// <summary>Says how busy the roads of a block are, so that a level can use it easy or hard.</summary>
public class Traffic : VelmoreBase
{
    /// <summary>Cars in each wave.</summary>
    public int cars = 1;

    public void Apply()
    {
        foreach (var spawn in Object.GetComponentsInChildren<SpawnDromlet>()) spawn.count = cars;
    }
}
