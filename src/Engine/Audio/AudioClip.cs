using System.Buffers.Binary;
using System.Text;

namespace Varnok.Engine;

/// <summary>A sound or a piece of music: a WAV or OGG file and how long it lasts.</summary>
public sealed class AudioClip
{
    private AudioClip(string path, string file, float length, bool isLong)
    {
        Path = path;
        File = file;
        Length = length;
        IsLong = isLong;
    }

    /// <summary>Path below "sounds", without extension.</summary>
    public string Path { get; }

    public string Name => System.IO.Path.GetFileName(Path);

    public string File { get; }

    /// <summary>Seconds at the normal pitch.</summary>
    public float Length { get; }

    /// <summary>Long clips are read while they play instead of being held in memory.</summary>
    public bool IsLong { get; }

    /// <summary>Reads the file's head; a file that is no sound throws <see cref="InvalidDataException"/>.</summary>
    public static AudioClip Open(string path, string file)
    {
        using var stream = System.IO.File.OpenRead(file);
        var length = file.EndsWith(".ogg", StringComparison.OrdinalIgnoreCase) ? OggLength(stream) : WavLength(stream);
        if (length <= 0) throw new InvalidDataException("it holds no sound that can be read");
        return new AudioClip(path, file, length, stream.Length > 1 << 20);
    }

    public override string ToString() => Path;

    private static float WavLength(Stream stream)
    {
        Span<byte> head = stackalloc byte[16];
        if (stream.ReadAtLeast(head[..12], 12, false) < 12 || !head[..4].SequenceEqual("RIFF"u8) || !head[8..12].SequenceEqual("WAVE"u8)) return 0;
        var bytesPerSecond = 0u;
        while (stream.ReadAtLeast(head[..8], 8, false) == 8)
        {
            var size = BinaryPrimitives.ReadUInt32LittleEndian(head[4..]);
            if (head[..4].SequenceEqual("data"u8)) return bytesPerSecond == 0 ? 0 : (float)size / bytesPerSecond;
            var next = stream.Position + size + (size & 1);
            if (head[..4].SequenceEqual("fmt "u8))
            {
                if (stream.ReadAtLeast(head, 16, false) < 16) return 0;
                bytesPerSecond = BinaryPrimitives.ReadUInt32LittleEndian(head[8..]);
            }

            stream.Position = next;
        }

        return 0;
    }

    /// <summary>The last page tells how many samples there were, the first one how many a second has.</summary>
    private static float OggLength(Stream stream)
    {
        var head = new byte[64];
        stream.ReadAtLeast(head, head.Length, false);
        var mark = head.AsSpan().IndexOf(Encoding.ASCII.GetBytes("\u0001vorbis"));
        if (mark < 0 || mark + 16 > head.Length) return 0;
        var rate = BinaryPrimitives.ReadUInt32LittleEndian(head.AsSpan(mark + 12));
        var tail = new byte[Math.Min(stream.Length, 1 << 16)];
        stream.Position = stream.Length - tail.Length;
        stream.ReadExactly(tail);
        var page = tail.AsSpan().LastIndexOf("OggS"u8);
        if (rate == 0 || page < 0 || page + 14 > tail.Length) return 0;
        return (float)(BinaryPrimitives.ReadInt64LittleEndian(tail.AsSpan(page + 6)) / (double)rate);
    }
}
