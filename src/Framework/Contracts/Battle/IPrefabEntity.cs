namespace Varnok;

/// <summary>Something to buy or carry that has models: one to look at, one for the battle.</summary>
public interface IPrefabEntity
{
    /// <summary>Folder of the models.</summary>
    string Subfolder { get; }
    string PrefabBase { get; }
    string PrefabBattle { get; }
}
