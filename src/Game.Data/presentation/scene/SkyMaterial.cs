using System.Numerics;

namespace Game.Data;

/// <summary>Reads light and air from a material with the shader "Sky", whose values are named like those of <see cref="Atmosphere"/>.</summary>
public static class SkyMaterial
{
    /// <summary>The particles that can float in the air. A material chooses one by having a color of that name.</summary>
    private static readonly string[] Motes = ["snow", "dust", "leaves", "embers", "bubbles", "sparks"];

    public static Atmosphere Read(Material sky)
    {
        var motes = Array.Find(Motes, sky.Has) ?? "";
        return new Atmosphere
        {
            SunDirection = ReadVector("sun"),
            SunTint = ReadVector("sunTint"),
            ShadeTint = ReadVector("shade"),
            FogColor = ReadVector("haze"),
            SkyColor = ReadVector("top"),
            RimTint = ReadVector("rim"),
            FogRange = new Vector2(sky.GetNumber("hazeFrom"), sky.GetNumber("hazeTo")),
            LitWindows = sky.GetNumber("lamps"),
            BackgroundTint = ReadVector("back"),
            Sky = (SkyKind)sky.GetNumber("kind"),
            CloudStrength = 1,
            AccentColor = ReadVector("accent"),
            Motes = motes,
            MoteTint = ReadVector(motes),
        };

        Vector3 ReadVector(string name)
        {
            var value = sky.GetVector(name);
            return new Vector3(value.X, value.Y, value.Z);
        }
    }
}
