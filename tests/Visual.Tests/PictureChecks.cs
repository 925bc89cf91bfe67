using System.Numerics;

namespace Visual.Tests;

/// <summary>Rough checks of a picture: whether something is visible, and whether it differs from another one.</summary>
public static class PictureChecks
{
    /// <summary>Counts the clearly different colors in a region, in steps of an eighth.</summary>
    public static int CountColors(this Screenshot picture, int x, int y, int width, int height)
    {
        var colors = new HashSet<int>();
        for (var row = y; row < y + height; row += 2)
        {
            for (var column = x; column < x + width; column += 2)
            {
                var color = picture.At(column, row);
                colors.Add((int)(color.R * 7.99f) << 6 | (int)(color.G * 7.99f) << 3 | (int)(color.B * 7.99f));
            }
        }
        return colors.Count;
    }

    /// <summary>The share of a region's pixels that differ clearly between two pictures.</summary>
    public static float ChangedFraction(this Screenshot picture, Screenshot other, int x, int y, int width, int height)
    {
        var changedPixels = 0;
        for (var row = y; row < y + height; row++)
        {
            for (var column = x; column < x + width; column++)
            {
                var (a, b) = (picture.At(column, row), other.At(column, row));
                if (Vector3.Distance(new Vector3(a.R, a.G, a.B), new Vector3(b.R, b.G, b.B)) > 0.12f) changedPixels++;
            }
        }
        return (float)changedPixels / (width * height);
    }
}
