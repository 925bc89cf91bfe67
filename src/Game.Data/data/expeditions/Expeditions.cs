namespace Game.Data;

/// <summary>
/// The three entrances of the expeditions. Each shows one of two areas, and perhaps a box, drawn at random. Those without a running expedition
/// are redrawn every day.
/// </summary>
internal sealed class Expeditions(DataManager profile)
{
    private const string Key = "expeditionData";

    private static readonly int[][] AreasOfEntrance = [[0, 1], [1, 2], [3, 4]];

    /// <summary>
    /// Reads a new copy at every call, so changes have to be saved. Entries are null before the first draw. If the start of an expedition has to
    /// be corrected, this saves it.
    /// </summary>
    public static ExpeditionData?[] Read()
    {
        var expeditions = new ExpeditionData?[DataManager.expeditionDataNum];
        var pieces = UPlayerUtils.GetString(Key, "").Split('_', StringSplitOptions.RemoveEmptyEntries);
        if (pieces.Length > 0)
        {
            for (var i = 0; i < expeditions.Length; i++)
            {
                expeditions[i] = i < pieces.Length ? ReadEntrance(pieces[i], i) : CreateIdle(AreasOfEntrance[i][0]);
            }
        }
        // On a phone the year is 1 until the server's time is known.
        if (GameClock.Now.Year == 1) return expeditions;

        var hasChanged = false;
        for (var i = 0; i < expeditions.Length; i++)
        {
            if (CorrectFutureStart(expeditions[i], i)) hasChanged = true;
        }
        if (hasChanged) Save(expeditions);
        return expeditions;
    }

    /// <summary>
    /// Corrects the start of an expedition as <see cref="Saved.Date"/> does with dates that have a key of their own: one in the future is moved
    /// to now, or the expedition would take too long, and restored once the clock reaches it. Returns true if the start has changed.
    /// </summary>
    private static bool CorrectFutureStart(ExpeditionData? expedition, int entrance)
    {
        if (expedition is not { isExpediting: true }) return false;
        var key = $"{Key}{entrance}Ahead";
        var now = GameClock.Now;
        var start = Texts.WithTimeZone(expedition.expeditionTime);
        // "moved*original": an entry for another start belongs to an earlier expedition.
        var originalStart = "";
        if (UPlayerUtils.GetString(key, "").Split('*') is [var movedStart, var savedStart] && movedStart == start) originalStart = savedStart;
        if (originalStart != "" && now.Since(Texts.ToDate(originalStart)) >= TimeSpan.Zero)
        {
            expedition.expeditionTime = Texts.ToDate(originalStart);
            UPlayerUtils.DeleteKey(key);
            return true;
        }
        if (now.Since(expedition.expeditionTime) >= TimeSpan.Zero) return false;
        expedition.expeditionTime = now;
        UPlayerUtils.Save(key, $"{Texts.WithTimeZone(now)}*{(originalStart == "" ? start : originalStart)}");
        return true;
    }

    public static void Save(ExpeditionData?[] expeditions)
        => UPlayerUtils.Save(Key, string.Concat(expeditions.Select((expedition, i) => Format(expedition ?? CreateIdle(AreasOfEntrance[i][0])))));

    /// <summary>Redraws all entrances without a running expedition.</summary>
    public void DrawAll()
    {
        var expeditions = profile.expeditionData;
        for (var i = 0; i < expeditions.Length; i++)
        {
            if (expeditions[i] is { isExpediting: true }) continue;
            // The first entrance is fixed until the player has sent the first expedition.
            if (i == 0 && profile.guideExpedition == FirstExpedition.NotStarted)
            {
                expeditions[i] = CreateIdle(0);
                continue;
            }
            var freeAreas = FreeAreas(expeditions, i);
            expeditions[i] = DrawEntrance(i, freeAreas[Dice.Int(0, freeAreas.Count)]);
        }
        Save(expeditions);
    }

    /// <summary>Redraws one entrance, whatever areas the others show.</summary>
    public void Draw(int entrance)
    {
        var expeditions = profile.expeditionData;
        expeditions[entrance] = DrawEntrance(entrance, AreasOfEntrance[entrance][Dice.Int(0, 2)]);
        Save(expeditions);
    }

    public ExpeditionAttr? FindExpedition(int area, int entrance)
        => profile.expeditionArea.ElementAtOrDefault(area)?.expeditionAttrs.ElementAtOrDefault(entrance);

    /// <summary>The duration, rewards and boxes of the area that an entrance shows now.</summary>
    public ExpeditionAttr? DetailsOf(int entrance)
        => profile.expeditionData[entrance] is { } expedition ? FindExpedition(expedition.expeditionAreaIndex, entrance) : null;

    /// <summary>The box that was drawn for an entrance, if there is one.</summary>
    public ExpeditionBoxAttr? BoxOf(int entrance)
    {
        if (profile.expeditionData[entrance] is not { boxRewardIndex: >= 0 } expedition) return null;
        var boxes = FindExpedition(expedition.expeditionAreaIndex, entrance)?.box;
        return boxes?.ElementAtOrDefault(expedition.boxRewardIndex) is { isNoBox: false } box ? box.boxAttr : null;
    }

    /// <summary>Uses the computer's clock. Negative once the expedition is back.</summary>
    public double RemainingSeconds(int entrance)
    {
        if (profile.expeditionData[entrance] is not { isExpediting: true } expedition) return 0;
        if (DetailsOf(entrance) is not { } details) return 0;
        return details.expeditionTime * 3600 - Time.Clock.Now.Since(expedition.expeditionTime).TotalSeconds;
    }

    /// <summary>
    /// Starts an expedition with the cards at the entrance. Returns false if there are none, or if they don't meet the requirements of the box.
    /// </summary>
    public bool Start(int entrance)
    {
        var cards = ExpeditionCards.Of(entrance);
        if (cards.Count == 0 || !ExpeditionRequirements.AreMet(BoxOf(entrance), cards)) return false;
        Change(entrance, static expedition =>
        {
            expedition.isExpediting = true;
            expedition.expeditionTime = Time.Clock.Now;
        });
        if (profile.guideExpedition == FirstExpedition.NotStarted) profile.guideExpedition = FirstExpedition.Started;
        profile.CountMission(MissionEveryDay.远征副本);
        return true;
    }

    /// <summary>Cancels an expedition, which then brings nothing.</summary>
    public void Stop(int entrance) => Change(entrance, static expedition => expedition.isExpediting = false);

    /// <summary>Shortens a running expedition by a number of minutes.</summary>
    public void Shorten(int entrance, int minutes)
    {
        if (profile.expeditionData[entrance] is not { isExpediting: true }) return;
        Change(entrance, expedition => expedition.expeditionTime = expedition.expeditionTime.AddMinutes(-minutes));
    }

    /// <summary>
    /// Calls back the cards at entrances without a running expedition. They stay there if the game was closed before the start.
    /// </summary>
    public static void RecallIdle()
    {
        var expeditions = Read();
        for (var i = 0; i < expeditions.Length; i++)
        {
            if (expeditions[i] is not { isExpediting: true }) ExpeditionCards.RecallAll(i);
        }
    }

    /// <summary>
    /// Ends an expedition and pays up to <paramref name="maxRewards"/> rewards; null if there is none. Then the entrance is redrawn.
    /// </summary>
    public ExpeditionResult? Finish(int entrance, ExpeditionArea[] failedAreas, int maxRewards)
    {
        if (profile.expeditionData[entrance] is not { isExpediting: true } expedition) return null;
        var area = expedition.expeditionAreaIndex;
        var cards = ExpeditionCards.Of(entrance);
        var chance = ExpeditionCards.Chance(profile, entrance);
        var isSuccess = chance >= ExpeditionLoot.MinChance;
        var details = isSuccess ? DetailsOf(entrance) : failedAreas.ElementAtOrDefault(area)?.expeditionAttrs.ElementAtOrDefault(entrance);
        var box = isSuccess ? BoxOf(entrance) : null;
        // Drawn one by one, so that nothing is drawn beyond the limit.
        var foundRewards = (details?.rewards ?? []).Select(group => ExpeditionLoot.Draw(group, chance));
        var boxRewards = (box?.boxRewards ?? []).Select(static group => ExpeditionLoot.Draw(group, null));
        RewardAttr?[] rewards = [.. foundRewards.Concat(boxRewards).Take(maxRewards)];
        // Redraw the entrance before paying, so that an error can't lead to a second payment.
        Draw(entrance);
        ExpeditionCards.RecallAll(entrance);
        Claims.Give(rewards.OfType<RewardAttr>());
        return new ExpeditionResult(area, isSuccess, chance, cards, rewards);
    }

    private void Change(int entrance, Action<ExpeditionData> change)
    {
        var expeditions = profile.expeditionData;
        if (expeditions[entrance] is not { } expedition) return;
        change(expedition);
        Save(expeditions);
    }

    /// <summary>
    /// The areas that an entrance may draw: not those that idle entrances before it show, nor those of expeditions that started less time ago
    /// than this entrance's previous area takes.
    /// </summary>
    private List<int> FreeAreas(ExpeditionData?[] expeditions, int entrance)
    {
        var freeAreas = AreasOfEntrance[entrance].ToList();
        var previousArea = expeditions[entrance]?.expeditionAreaIndex ?? -1;
        var hours = FindExpedition(previousArea, entrance)?.expeditionTime ?? 0;
        for (var i = 0; i < expeditions.Length; i++)
        {
            if (expeditions[i] is not { } other) continue;
            var isTaken = other.isExpediting ? Time.Clock.Now.Since(other.expeditionTime).TotalHours < hours : i < entrance;
            if (isTaken) freeAreas.Remove(other.expeditionAreaIndex);
        }
        return freeAreas;
    }

    private ExpeditionData DrawEntrance(int entrance, int area)
        => new(area, isExpediting: false, expeditionTime: default, DrawBox(FindExpedition(area, entrance)?.box ?? []));

    private static int DrawBox(ExpeditionBox[] boxes)
    {
        if (boxes.Length == 0) return -1;
        var roll = Dice.Fraction() + UDataSupport.Instance.ExpeditionBoxAddPercent();
        var boxIndex = Array.FindIndex(boxes, box => roll < box.boxRate);
        return boxIndex >= 0 ? boxIndex : boxes.Length - 1;
    }

    private static ExpeditionData CreateIdle(int area) => new(area, isExpediting: false, expeditionTime: default, boxRewardIndex: -1);

    private static string Format(ExpeditionData expedition) => $"{expedition.expeditionAreaIndex}*{(expedition.isExpediting ? 1 : 0)}"
        + $"*{Texts.WithTimeZone(expedition.expeditionTime)}*{expedition.boxRewardIndex}_";

    private static ExpeditionData ReadEntrance(string text, int entrance)
    {
        if (text.Split('*') is [var area, var isExpediting, var start, var box, ..] && AreasOfEntrance[entrance].Contains(Texts.ToInt(area, -1)))
        {
            return new ExpeditionData(Texts.ToInt(area), isExpediting == "1", Texts.ToDate(start), Texts.ToInt(box, -1));
        }
        DravoLog.Error($"unreadable in a save: {text}");
        return CreateIdle(AreasOfEntrance[entrance][0]);
    }
}
