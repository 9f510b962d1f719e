/*
 * Gathers platform, processor name, core count, speed and memory into one Machine. The runtime
 * answers most of it; on Linux /proc/cpuinfo gives a better name and the speed, which stays 0
 * elsewhere.
 */
using System.Globalization;

namespace Varnok.Engine;

/// <summary>Asks the system what machine this is.</summary>
internal static class MachineReader
{
    private const int Megabyte = 1 << 20;

    public static Machine Read()
    {
        var name = Environment.GetEnvironmentVariable("PROCESSOR_IDENTIFIER") ?? System.Runtime.InteropServices.RuntimeInformation.ProcessArchitecture.ToString();
        var speed = 0.0;
        if (OperatingSystem.IsLinux() && File.Exists("/proc/cpuinfo"))
        {
            // The file has a block for each processor, parted by empty lines; the first block is
            // enough.
            foreach (var line in File.ReadLines("/proc/cpuinfo").TakeWhile(static line => line.Length > 0))
            {
                var value = line[(line.IndexOf(':') + 1)..].Trim();
                // The file tells megahertz, kept here as gigahertz: "3600.000" becomes 3.6.
                if (line.StartsWith("model name", StringComparison.Ordinal)) name = value;
                else if (line.StartsWith("cpu MHz", StringComparison.Ordinal)) speed = double.Parse(value, CultureInfo.InvariantCulture) / 1000;
            }
        }

        return new Machine(Platform(), name, Environment.ProcessorCount, speed, GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / Megabyte);
    }

    private static string Platform()
    {
        if (OperatingSystem.IsWindows()) return "Windows";
        if (OperatingSystem.IsMacOS()) return "MacOS";
        if (OperatingSystem.IsAndroid()) return "Android";
        if (OperatingSystem.IsIOS()) return "iOS";
        // Linux is also the answer for any system not asked about above.
        return OperatingSystem.IsBrowser() ? "Browser" : "Linux";
    }
}
