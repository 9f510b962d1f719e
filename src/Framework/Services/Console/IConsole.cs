namespace Varnok.CONSOLE;

/// <summary>The developer console, as others see it.</summary>
public interface IConsole
{
    bool DebugOn { get; }
}
