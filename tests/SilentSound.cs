/*
 * Builds a WAV file in memory: a 44-byte header with little-endian numbers, followed by
 * one-channel, 8-bit samples at 8000 a second.
 */
using System.Buffers.Binary;

namespace Varnok.Tests;

/// <summary>The smallest sound file: silence of a wanted length.</summary>
internal static class SilentSound
{
    private const int Rate = 8000;

    public static byte[] Wav(double seconds)
    {
        // One byte per sample, so 0.5 seconds give 4000 bytes; a fraction of a sample is cut off.
        var size = (int)(Rate * seconds);
        var file = new byte[44 + size];
        "RIFF"u8.CopyTo(file);
        // Counts what follows this field: the 44 header bytes less the first 8, plus the samples.
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(4), 36 + size);
        "WAVEfmt "u8.CopyTo(file.AsSpan(8));
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(16), 16);
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(20), 1);
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(22), 1);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(24), Rate);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(28), Rate);
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(32), 1);
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(34), 8);
        "data"u8.CopyTo(file.AsSpan(36));
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(40), size);
        // Unsigned 8-bit samples rest at 128; zeros would be the lowest level, not silence.
        file.AsSpan(44).Fill(128);
        return file;
    }
}
