namespace Game.Battle;

/// <summary>Fades a color back and forth between two others, with a pause at each end.</summary>
public abstract class ColorCycle : Component
{
    public Color colorA = Color.White;
    public float stayTmA;
    public Color colorB = Color.White;
    public float stayTmB;
    public float changeCD = 1;

    private float startTime;

    protected override void OnEnabled()
    {
        startTime = Time.Now;
        SetColor(colorA);
    }

    protected override void Update()
    {
        // Beyond 0 and 1 the color stays as it is: these are the pauses.
        var time = (Time.Now - startTime) % (2 * changeCD + stayTmA + stayTmB);
        var progress = time < changeCD + stayTmB ? time / changeCD : 1 - (time - changeCD - stayTmB) / changeCD;
        SetColor(Color.Lerp(colorA, colorB, Math.Clamp(progress, 0, 1)));
    }

    public abstract void SetColor(Color color);
}

/// <summary>Applies to the material of the object's own renderer.</summary>
public sealed class ChangeMaterialColor : ColorCycle
{
    public override void SetColor(Color color)
    {
        if (Get<Renderer>() is { } renderer) renderer.OwnMaterial.Color = color;
    }
}

/// <summary>Applies to the body of a fighter.</summary>
public sealed class ChangeRoleBaseColor : ColorCycle
{
    public RoleBase role;

    public override void SetColor(Color color) => role.SetColor(color);
}
