namespace Varnok.LORRISH;

/// <summary>How a plot looks.</summary>
public enum SlotState
{
    None = 0,

    /// <summary>Empty, and too dear at present.</summary>
    Disabled = 1,

    /// <summary>Empty, and the first seed can be paid.</summary>
    Enabled = 2,

    Normal = 3,

    /// <summary>Planted, while seeds are sown: more can be paid.</summary>
    PlantOn = 4,

    PlantOff = 5,
}

/// <summary>What a tap on a plot does.</summary>
public enum GardenMode
{
    None = 0,
    Income = 1,
    AddPlants = 2,
}

/// <summary>How many seeds one tap sows.</summary>
public enum PlantCountMode
{
    PCM_1 = 0,
    PCM_10 = 1,
    PCM_Max = 2,
}
