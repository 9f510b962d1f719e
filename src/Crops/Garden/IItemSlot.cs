namespace Varnok.LORRISH;

/// <summary>What shows a plot, and what may come out of it at a harvest.</summary>
public interface IItemSlot
{
    void SpawnExp();

    void SpawnBox();
}
