using System.Numerics;

namespace Game.Data;

/// <summary>Reads light and air from a material with the shader "Sky", whose values are named like those of <see cref="Atmosphere"/>.</summary>
public static class SkyMaterial
{
    /// <summary>The particles that can float in the air. A material chooses one by having a colour of that name.</summary>
    private static readonly string[] Motes = ["snow", "dust", "leaves", "embers", "bubbles", "sparks"];

    public static Atmosphere Read(Material sky)
    {
        var motes = Array.Find(Motes, sky.Has) ?? "";
        return new Atmosphere
        {
            Sun = Three("sun"),
            SunTint = Three("sunTint"),
            Shade = Three("shade"),
            Haze = Three("haze"),
            Top = Three("top"),
            Rim = Three("rim"),
            Reach = new Vector2(sky.GetNumber("hazeFrom"), sky.GetNumber("hazeTo")),
            Lamps = sky.GetNumber("lamps"),
            Back = Three("back"),
            Sky = (SkyKind)sky.GetNumber("kind"),
            Cover = 1,
            Accent = Three("accent"),
            Motes = motes,
            MoteTint = Three(motes),
        };

        Vector3 Three(string name)
        {
            var value = sky.GetVector(name);
            return new Vector3(value.X, value.Y, value.Z);
        }
    }
}
