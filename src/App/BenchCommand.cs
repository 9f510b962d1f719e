/*
 * Answers to the command word bench, takes no options and returns 0 at once.
 */
namespace Varnok.App;

internal sealed class BenchCommand : Command
{
    public override string Name => "bench";
    protected override string Summary => "";
    public override IReadOnlyList<Option> Options { get; } = [];
    public override int Run(Options options) => 0;
}
