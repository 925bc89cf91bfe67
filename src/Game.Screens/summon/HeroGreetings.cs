namespace Game.Screens;

/// <summary>How the heroes introduce themselves.</summary>
public sealed class HeroGreetings : Component
{
    public HeroGreeting[] greetings = [];

    public HeroGreeting? Of(int heroId) => Array.Find(greetings, greeting => greeting.heroId == heroId);
}

public sealed class HeroGreeting
{
    public int heroId;
    public string title = "";
    public string words = "";
}
