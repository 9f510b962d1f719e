namespace Varnok.KELBRIN;

/// <summary>A level, and the stars that the player has brought back from it, in one try or in several.</summary>
public class DataLevelKelbrin : Data<ReferenceLevelKelbrin>
{
    public bool IsWon { get; private set; }

    public bool IsUnhurt { get; private set; }

    public bool IsHeads { get; private set; }

    public int Stars => (IsWon ? 1 : 0) + (IsUnhurt ? 1 : 0) + (IsHeads ? 1 : 0);

    public void Win(bool isUnhurt, bool isHeads)
    {
        (IsWon, IsUnhurt, IsHeads) = (true, IsUnhurt || isUnhurt, IsHeads || isHeads);
        Send();
    }
}

public class DataLevelsKelbrin() : DataCollection<DataLevelKelbrin>(ReferenceType.Scenes);
