namespace Game;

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

/// <summary>Sends a warned trap again and again, until a closing one stops them all.</summary>
public sealed class SwitchDoor : Component, IOrganCtl
{
    private OrganWithWarning? organWithWarning;
    private bool open;
    private bool active;
    private float showCD;
    private float showTm;

    public void Deserialize(SwitchDoorData data)
    {
        (open, showCD) = (data.open, data.showCD);
        if (!open) return;
        this.Listen(EventTags.CloseSwitchDoor, Close);
        if (data.organWithWarning is not { prefabInfo: { } trap } record) return;
        organWithWarning = SpawnManager.GetBuildObjectInEdit(trap.buildName, Transform)?.Get<OrganWithWarning>();
        organWithWarning?.Deserialize(record);
        organWithWarning?.Object.Hide();
    }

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

    private void Close() => (active, showTm) = (false, 0);
}
