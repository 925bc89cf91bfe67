namespace Game.Data;

/// <summary>What a phone reports about itself. Memory is in megabytes, the processor's frequency in megahertz.</summary>
public sealed record PhoneInfo(string Model = "", string Graphics = "", int Memory = 0, int Frequency = 0, int Cores = 0)
{
    public static PhoneInfo Current { get; set; } = new();

    static PhoneInfo() => World.AfterReset += () => Current = new PhoneInfo();
}
