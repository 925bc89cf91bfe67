using System.Numerics;
using System.Text;

namespace Game.Tests;

public sealed class LevelFormatTests
{
    private const string SampleHex =
        "0110000006000000096275696C644E616D65036162630D7472616E73666F726D446174610D6C6F63616C506F736974696F6E0D6C6F63616C526F746174696F6E"
        + "0A6C6F63616C5363616C6502000000010003000200050003000300000000" + "00803F0000004000000000050004000300000000000000" + "0000B44200000000"
        + "05000500030000000000803F0000803F0000803FE703E703";

    private static PrefabInfoData Sample => new()
    {
        buildName = "abc",
        transformData = new TransformData { localPosition = new Vector3(1, 2, 0), localRotation = new Vector3(0, 90, 0), localScale = Vector3.One },
    };

    [Fact]
    public void A_record_has_the_expected_bytes_and_can_be_read_back()
    {
        using var world = new TestWorld();
        var bytes = DataSerializer.Serialize(Sample);
        Assert.Equal(SampleHex, Convert.ToHexString(bytes));

        var read = DataSerializer.Deserialize<PrefabInfoData>([.. bytes, 7, 7])!;
        Assert.Equal(("abc", new Vector3(1, 2, 0), new Vector3(0, 90, 0)),
            (read.buildName, read.transformData!.localPosition, read.transformData.localRotation));
    }

    private sealed class AllKinds : IDataSerializable
    {
        public int[] ints = [];
        public float[] floats = [];
        public Vector2 two;
        public Vector4 four;
        public Quaternion turn;
        public Color colour;
        public (byte, byte, byte, byte) bytes;
        public Vector3[] places = [];
        public Quaternion[] turns = [];
        public Transform place = new SceneObject("place").Transform;
        public LightingMapData[]? none;

        public void Serialize(DataSerializer data)
        {
            data.Serialize("ints", ref ints);
            data.Serialize("floats", ref floats);
            data.Serialize("two", ref two);
            data.Serialize("four", ref four);
            data.Serialize("turn", ref turn);
            data.Serialize("colour", ref colour);
            data.Serialize("bytes", ref bytes);
            data.Serialize("places", ref places);
            data.Serialize("turns", ref turns);
            data.Serialize("place", place);
            data.Serialize("none", ref none!);
        }
    }

    [Fact]
    public void Every_type_of_value_can_be_read_back_and_mismatched_ones_are_ignored()
    {
        using var world = new TestWorld();
        var written = new AllKinds
        {
            ints = [1, 2, 3, 4], floats = [1, 2, 3], two = new(1, 2), four = new(1, 2, 3, 4),
            turn = new(0, 1, 0, 0), colour = new(0.1f, 0.2f, 0.3f, 0.4f),
            bytes = (1, 2, 3, 255), places = [new(1, 2, 3), new(4, 5, 6)], turns = [Quaternion.Identity],
        };
        written.place.LocalPosition = new Vector3(7, 8, 9);
        written.place.LocalScale = new Vector3(2, 3, 4);
        written.place.LocalRotation = written.turn;
        var bytes = DataSerializer.Serialize(written);
        var read = DataSerializer.Deserialize<AllKinds>(bytes)!;
        // Serialising again reuses the buffer: the record must have its own copy of the data.
        Assert.Equal(bytes, DataSerializer.Serialize(read));
        Assert.Equal([1, 2, 3, 4], read.ints);
        Assert.Equal((written.place.LocalPosition, written.colour, null), (read.place.LocalPosition, read.colour, read.none));

        var root = new DataObject();
        root.SetFloatArray("two", [1, 2, 3]);
        root.SetIntArray("bytes", [300, 0, 0, 255]);
        root.SetFloatArray("places", [1, 2, 3, 4, 5, 6, 7]);
        root.SetFloatArray("place", new float[9]);
        DataSerializer.Deserialize(written, DataObject.ToBytes(root));
        Assert.Equal((new Vector2(1, 2), ((byte)44, (byte)0, (byte)0, (byte)255), 2, new Vector3(7, 8, 9)),
            (written.two, written.bytes, written.places.Length, written.place.LocalPosition));
    }

    private sealed class RecordContainer(IDataSerializableFactory? factory) : IDataSerializable
    {
        public PrefabInfoData? one = Sample;
        public PrefabInfoData[] all = [Sample, Sample];

        public void Serialize(DataSerializer data)
        {
            data.Serialize("one", ref one, factory!);
            data.Serialize("all", ref all, factory!);
        }
    }

    private sealed class NullFactory : IDataSerializableFactory
    {
        public IDataSerializable? GetInstance() => null;
    }

    [Fact]
    public void A_missing_object_is_logged_and_a_factory_of_the_wrong_type_throws()
    {
        using var world = new TestWorld();
        var bytes = DataSerializer.Serialize(new RecordContainer(null));
        var read = new RecordContainer(new NullFactory());
        DataSerializer.Deserialize(read, bytes);
        Assert.Equal(Enumerable.Repeat("Unable to build IDataSerializableObject of type ", 3), world.Errors);
        world.Errors.Clear();
        Assert.Equal((null, 2, null), (read.one, read.all.Length, read.all[0]));

        Assert.Throws<InvalidCastException>(() => DataSerializer.Deserialize(new RecordContainer(new TransformFactory()), bytes));
        DataSerializer.Deserialize(read = new RecordContainer(new PrefabInfoFactory()), bytes);
        Assert.Equal("abc", read.all[1].buildName);
    }

    [Fact]
    public void A_truncated_file_throws_and_does_not_affect_the_next_one()
    {
        using var world = new TestWorld();
        var completeBytes = DataSerializer.Serialize(Sample);
        for (var length = 0; length < completeBytes.Length; length++)
        {
            Assert.Throws<InvalidDataException>(() => DataSerializer.Deserialize<PrefabInfoData>(completeBytes[..length]));
        }
        Assert.Equal("abc", DataSerializer.Deserialize<PrefabInfoData>(completeBytes)!.buildName);
    }

    [Fact]
    public void Files_of_older_versions_can_be_read_but_not_newer_ones()
    {
        using var world = new TestWorld();
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream, Encoding.UTF8);
        // An unknown tag, followed by the name.
        foreach (var number in (int[])[4096, 50, (int)DataType.String]) writer.Write(number);
        writer.Write("buildName");
        writer.Write("gate");
        writer.Write((int)DataType.EndOfObject);
        Assert.Equal("gate", DataSerializer.Deserialize<PrefabInfoData>(stream.ToArray())!.buildName);

        stream.Position = 0;
        writer.Write(4098);
        Assert.Null(DataSerializer.Deserialize<PrefabInfoData>(stream.ToArray()));
    }

    [Theory]
    [InlineData(10000, true)]
    [InlineData(10001, false)]
    public void The_number_of_keys_in_a_file_is_limited(int count, bool fits)
    {
        using var world = new TestWorld();
        var root = new DataObject();
        for (var i = 0; i < count; i++) root.SetInt($"key{i}", i);
        Assert.Equal(fits, DataObject.ToBytes(root).Length > 0);
        if (!fits) Assert.Equal("TOO MANY KEYS!!!! 10001", world.TakeError());
    }
}
