/*
 * Checks how a game finds the games it builds on, using game.json files written to a temporary
 * folder. Add writes one such file, GameInfo.Find resolves the chain, and opening the result gives
 * the world its content layers in order of precedence.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Content;

public sealed class GameInfoTests : IDisposable
{
    private readonly ContentFixture _content = new();

    public void Dispose() => _content.Dispose();

    /// <summary>
    /// Both shooter and toolkit build on battle, so battle appears once and after both. The table
    /// exists in toolkit and battle, and the toolkit's copy wins because that layer comes earlier.
    /// </summary>
    [Fact]
    public void EachGameComesBeforeWhatItBuildsOn()
    {
        Add("arena", "shooter", "toolkit");
        Add("shooter", "battle");
        Add("toolkit", "battle");
        Add("battle");
        _content.Write("battle/tables/a.json", "battle");
        _content.Write("toolkit/tables/a.json", "toolkit");

        _content.World.Open(GameInfo.Find("arena", _content.ContentFolder));

        Assert.Equal(["arena", "shooter", "toolkit", "battle"], _content.World.Game!.Layers.Select(static layer => layer.Name));
        Assert.Equal("toolkit", File.ReadAllText(_content.World.Content.Find("tables", "a", ".json")!));
    }

    /// <summary>
    /// In the first case a builds on b and b on a, a circle. In the second, a names c, for which no
    /// game.json was written.
    /// </summary>
    [Theory]
    [InlineData("b", "'a' builds on this game already")]
    [InlineData("c", "there is no game 'c' to build on")]
    public void WhatCannotBeBuiltOnIsNamed(string below, string fault)
    {
        Add("a", below);
        Add("b", "a");
        Assert.Contains(fault, Assert.Throws<ContentException>(() => GameInfo.Find("a", _content.ContentFolder)).Message);
    }

    /// <summary>
    /// Add("arena", "shooter", "toolkit") writes "uses": ["shooter", "toolkit"]; without further
    /// names the list is empty.
    /// </summary>
    private void Add(string name, params string[] uses) =>
        _content.Write($"{name}/game.json", $$"""{ "title": "{{name}}", "uses": [{{string.Join(", ", uses.Select(static use => $"\"{use}\""))}}] }""");
}
