using System.Globalization;
using ModelPacker;

// pack FROM TO NAME...      the kit's large models into the game's small ones
// compare FROM TO NAME...   poses both in every frame and says how far their points are apart, in thousandths of a unit
if (args is not [("pack" or "compare") and var verb, var from, var to, .. var names])
{
    Console.Error.WriteLine("ModelPacker pack|compare FROM TO NAME...");
    return 1;
}

ModelFile Large(string name) => ModelFile.Read(Path.Combine(from, name + ".glb"));
string Small(string name) => Path.Combine(to, name + ".glb.gz");
foreach (string name in names)
{
    var model = Large(name);
    if (verb == "pack")
    {
        ModelWriter.Write(Small(name), model);
        Console.WriteLine($"{name} {new FileInfo(Small(name)).Length / 1000} KB");
    }
    else
    {
        string owner = name.Split('-')[0];      // skins NAME-2 and NAME-3 move with the clips of NAME
        var packed = ModelFile.Read(Small(name));
        var (apart, where) = Comparison.Largest(model, Large(owner).Motions, packed, ModelFile.Read(Small(owner)).Motions);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name} {apart * 1000:0.00} {where}"));
    }
}
return 0;
