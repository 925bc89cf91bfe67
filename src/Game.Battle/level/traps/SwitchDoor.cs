namespace Game.Battle;

public sealed class SwitchDoorData : IDataSerializable
{
    public OrganWithWarningData? organWithWarning;
    public bool open;
    public float showCD;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("organWithWarning", ref organWithWarning);
        data.Serialize("open", ref open);
        data.Serialize("showCD", ref showCD);
    }
}

/// <summary>Starts a trap with a warning again and again, until a closing switch stops all of them.</summary>
public sealed class SwitchDoor : Component, IOrganCtl, IStorage<SwitchDoorData>
{
    /// <summary>True for a switch that starts traps, false for one that stops them.</summary>
    public bool open;
    /// <summary>Seconds between two traps.</summary>
    public float showCD;

    private OrganWithWarning? organWithWarning;
    private bool active;
    private float showTm;

    public void Deserialize(SwitchDoorData data)
    {
        open = data.open;
        showCD = data.showCD;
        if (!open) return;
        this.Listen(EventTags.CloseSwitchDoor, Close);
        if (data.organWithWarning is not { } trap) return;
        organWithWarning = RoadModelConfig.CreateFromTemplate<OrganWithWarning, OrganWithWarningData>(Transform, trap, trap.prefabInfo);
        organWithWarning?.Object.Hide();
    }

    public SwitchDoorData Serialize()
        => open ? new() { open = true, showCD = showCD, organWithWarning = GetInChildren<OrganWithWarning>(true)?.Serialize() } : new();

    public void Solve()
    {
        if (open) active = true;
        else UGameEventDispatcher.dispatcherEvent(this, new UGameEvent(EventTags.CloseSwitchDoor));
    }

    protected override void OnEnabled() => active = false;

    protected override void Update()
    {
        if (!active || Time.Now < showTm) return;
        organWithWarning?.Object.Show();
        showTm = Time.Now + showCD;
    }

    private void Close()
    {
        active = false;
        showTm = 0;
    }
}
