namespace Game.Data;

/// <summary>Stamina and trial energy recover in real time, even while the game is closed.</summary>
public sealed partial class LevelGoalManager
{
    /// <summary>Minutes for one point.</summary>
    public float recoverTimePerEnergy = 3;
    public float recorverTimePerGeneEnergy = 5;
    public float getEmailTime = 1;

    /// <summary>The game time one second before the next check.</summary>
    private float saveTime;

    public DateTime lastRecoverTime { get => ReadRecoveryDate("lastRecoverTime"); set => Saved.SetDate("lastRecoverTime", value); }
    public DateTime lastRecorveEnergyTime { get => ReadRecoveryDate("lastRecorveEnergyTime"); set => Saved.SetDate("lastRecorveEnergyTime", value); }
    public DateTime lastEmailTime { get => ReadRecoveryDate("lastEmailTime"); set => Saved.SetDate("lastEmailTime", value); }

    protected override void OnCreated() => Object.SurviveSceneLoads();

    protected override void Update()
    {
        if (Time.Now - saveTime < 1) return;
        saveTime = Time.Now + 1;
        RecoverStamina();
        RecoverTrialEnergy();
    }

    private void RecoverStamina()
    {
        var points = PointsSince(lastRecoverTime, recoverTimePerEnergy);
        if (points < 1) return;
        // While no screen is open, or a hint covers it, the points wait until the player can see them arrive.
        if (UPanelManager.Instance?.GetTopShownPanel() is null or { Name: "GuidePanel" }) return;
        // All heroes share one stamina.
        const int stamina = (int)ItemIdEnum.能量;
        var store = UDataSupport.Instance;
        var missingStamina = store.GetMaxTiLi(stamina) - store.GetItemCount(stamina);
        store.AddItemCount(stamina, Math.Max(Math.Min(missingStamina, points), 0));
        lastRecoverTime = Time.Clock.Now;
        UGameEventDispatcher.DispatchSafely(new EnergyAddEvent());
    }

    private void RecoverTrialEnergy()
    {
        var points = PointsSince(lastRecorveEnergyTime, recorverTimePerGeneEnergy);
        if (points < 1) return;
        const int energy = (int)ItemIdEnum.试炼精力;
        var missingEnergy = UDataSupportExternal.FullTrialEnergy - UDataSupport.Instance.GetItemCount(energy);
        if (missingEnergy > 0) UDataSupport.Instance.AddItemCount(energy, Math.Min(missingEnergy, points));
        lastRecorveEnergyTime = Time.Clock.Now;
    }

    /// <summary>Minutes until the player has this amount; 0 if it is there already.</summary>
    public int MinutesToTrialEnergy(int amount)
    {
        var missingEnergy = amount - UDataSupport.Instance.GetItemCount((int)ItemIdEnum.试炼精力);
        if (missingEnergy <= 0) return 0;
        var minutesWaited = Time.Clock.Now.Since(lastRecorveEnergyTime).TotalMinutes;
        return Math.Max(1, (int)Math.Ceiling(missingEnergy * recorverTimePerGeneEnergy - minutesWaited));
    }

    private static int PointsSince(DateTime lastRecovery, float minutesPerPoint)
        => (int)Math.Floor((float)Time.Clock.Now.Since(lastRecovery).TotalMinutes / minutesPerPoint);

    /// <summary>
    /// The date of the last recovery. A date that is unreadable or in the future is reset to now. Unlike <see cref="Saved.Date"/>, this never
    /// restores it, because only what had recovered so far is lost.
    /// </summary>
    private static DateTime ReadRecoveryDate(string key)
    {
        var text = UPlayerUtils.GetString(key, "");
        if (text.Length == 0) return default;
        var now = Time.Clock.Now;
        var date = Texts.ToDate(text, now);
        if (now.Since(date) > TimeSpan.Zero) return date;
        Saved.SetDate(key, now);
        return now;
    }
}
