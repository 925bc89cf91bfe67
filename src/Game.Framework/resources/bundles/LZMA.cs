using System.Buffers.Binary;
using SharpCompress.Compressors.LZMA;

namespace Game.Framework;

/// <summary>Compresses and decompresses downloads: 5 bytes of properties, 8 bytes for the original length, then the compressed data.</summary>
public static class LZMA
{
    private const int PropertyBytes = 5;
    private const int DictionaryBytes = 8 << 20;
    private const int FastBytes = 128;

    /// <summary>Throws an exception if the data is incomplete or invalid.</summary>
    public static void Decompress(Stream source, Stream destination)
    {
        var properties = new byte[PropertyBytes];
        var lengthBytes = new byte[sizeof(long)];
        var propertyCount = source.ReadAtLeast(properties, properties.Length, throwOnEndOfStream: false);
        if (propertyCount < properties.Length) throw new InvalidDataException("read encode_properties error.");
        var lengthByteCount = source.ReadAtLeast(lengthBytes, lengthBytes.Length, throwOnEndOfStream: false);
        if (lengthByteCount < lengthBytes.Length) throw new InvalidDataException("read outSize error.");
        var length = BinaryPrimitives.ReadInt64LittleEndian(lengthBytes);
        var lengthBefore = destination.Length;
        using (var decompressor = LzmaStream.Create(properties, source, inputSize: -1, outputSize: length, leaveOpen: true))
        {
            decompressor.CopyTo(destination);
        }
        if (destination.Length - lengthBefore != length) throw new InvalidDataException("the packed bytes end too early");
    }

    public static void Compress(Stream source, Stream destination)
    {
        using var packed = new MemoryStream();
        byte[] properties;
        var encoderProperties = new LzmaEncoderProperties(eos: false, DictionaryBytes, FastBytes);
        using (var compressor = LzmaStream.Create(encoderProperties, isLzma2: false, packed))
        {
            properties = compressor.Properties;
            source.CopyTo(compressor);
        }
        var lengthBytes = new byte[sizeof(long)];
        BinaryPrimitives.WriteInt64LittleEndian(lengthBytes, source.Length);
        destination.Write(properties);
        destination.Write(lengthBytes);
        destination.Write(packed.ToArray());
    }

    /// <summary>Standard CRC-32.</summary>
    public static uint GetCRC(byte[] bytes, int offset, int size)
    {
        const uint polynomial = 0xEDB88320;
        var crc = uint.MaxValue;
        foreach (var value in bytes.AsSpan(offset, size))
        {
            crc ^= value;
            for (var bit = 0; bit < 8; bit++)
            {
                var isLowestBitSet = (crc & 1) != 0;
                crc >>= 1;
                if (isLowestBitSet) crc ^= polynomial;
            }
        }
        return ~crc;
    }
}
