namespace Game.Battle;

public enum GameState
{
    None = 0, Runing = 1, Win = 2, Fail = 3,
}

public enum WindDirection
{
    None = 0, FromLeft = 1, FromRight = 2,
}
