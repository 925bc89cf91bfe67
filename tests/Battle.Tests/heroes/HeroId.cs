namespace Game.Tests;

/// <summary>Some heroes' ids, by the names of their templates.</summary>
internal static class HeroId
{
    public const int Dart = 498, Volt = 499, Pyre = 500, Dawn = 501, Cairn = 504, Tide = 505, Umbra = 506;
}
