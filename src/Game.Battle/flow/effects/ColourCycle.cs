namespace Game.Battle;

/// <summary>Fades a colour back and forth between two others, with a pause at each end.</summary>
public abstract class ColourCycle : Component
{
    public Color colorA = Color.White;
    public float stayTmA;
    public Color colorB = Color.White;
    public float stayTmB;
    public float changeCD = 1;

    private float started;

    protected override void OnEnabled()
    {
        started = Time.Now;
        SetColor(colorA);
    }

    protected override void Update()
    {
        var at = (Time.Now - started) % (2 * changeCD + stayTmA + stayTmB);
        var share = at < changeCD + stayTmB ? at / changeCD : 1 - (at - changeCD - stayTmB) / changeCD;
        SetColor(Color.Lerp(colorA, colorB, Math.Clamp(share, 0, 1)));
    }

    public abstract void SetColor(Color color);
}

/// <summary>Applies to the material of the object's own renderer.</summary>
public sealed class ChangeMaterialColor : ColourCycle
{
    public override void SetColor(Color color)
    {
        if (Get<Renderer>() is { } part) part.OwnMaterial.Color = color;
    }
}

/// <summary>Applies to the body of a fighter.</summary>
public sealed class ChangeRoleBaseColor : ColourCycle
{
    public RoleBase role;

    public override void SetColor(Color color) => role.SetColor(color);
}
