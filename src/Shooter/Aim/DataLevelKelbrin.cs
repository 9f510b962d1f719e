namespace Varnok.KELBRIN;

/// <summary>A level, and the stars that the player has brought back from it, in one try or in several.</summary>
public class DataLevelKelbrin : Data<ReferenceLevelKelbrin>
{
    public bool IsWon { get; private set; }

    public bool IsUnhurt { get; private set; }

    public bool IsHeads { get; private set; }

    /// <summary>Tries that were lost since the level was won last.</summary>
    public int Losses { get; private set; }

    /// <summary>So many of the level's first snowmen have given up, and don't come back in the next try.</summary>
    public int Beaten { get; private set; }

    /// <summary>So many snowmen have fallen in the best try, and in all together. Only storms ask for it.</summary>
    public int Best { get; private set; }

    public int Falls { get; private set; }

    public int Stars => (IsWon ? 1 : 0) + (IsUnhurt ? 1 : 0) + (IsHeads ? 1 : 0);

    public void Win(bool isUnhurt, bool isHeads)
    {
        (IsWon, IsUnhurt, IsHeads) = (true, IsUnhurt || isUnhurt, IsHeads || isHeads);
        (Losses, Beaten) = (0, 0);
        Send();
    }

    /// <summary>One more has fallen in a storm.</summary>
    /// <param name="falls">So many in this try.</param>
    /// <param name="goal">By so many in all tries it is won.</param>
    public void Count(int falls, int goal)
    {
        (Falls, Best) = (Falls + 1, Math.Max(Best, falls));
        if (Falls >= goal) (IsWon, Losses) = (true, 0);
        Send();
    }

    /// <param name="beaten">So many more have given up.</param>
    public void Lose(int beaten)
    {
        (Losses, Beaten) = (Losses + 1, Beaten + beaten);
        Send();
    }
}

public class DataLevelsKelbrin() : DataCollection<DataLevelKelbrin>(ReferenceType.Scenes);

public class DataStormsKelbrin() : DataCollection<DataLevelKelbrin>(ReferenceType.Stages);
