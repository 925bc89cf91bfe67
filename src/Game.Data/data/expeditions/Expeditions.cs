namespace Game.Data;

/// <summary>
/// The three entrances of the expeditions. Each draws one of two areas, and perhaps a box; idle ones draw anew every day.
/// </summary>
internal sealed class Expeditions(DataManager profile)
{
    private const string Key = "expeditionData";

    private static readonly int[][] AreasOfEntrance = [[0, 1], [1, 2], [3, 4]];

    /// <summary>Always a copy, without an entry where nothing was drawn yet: what is changed must be saved.</summary>
    public static ExpeditionData?[] Read()
    {
        var entrances = new ExpeditionData?[DataManager.expeditionDataNum];
        var pieces = UPlayerUtils.GetString(Key, "").Split('_', StringSplitOptions.RemoveEmptyEntries);
        for (var i = 0; i < entrances.Length && pieces.Length > 0; i++)
        {
            entrances[i] = i < pieces.Length ? ReadEntrance(pieces[i], i) : Idle(AreasOfEntrance[i][0]);
        }
        var hasMoved = false;
        for (var i = 0; i < entrances.Length && GameClock.Now.Year > 1; i++) hasMoved |= BelievesTheClock(entrances[i], i);
        if (hasMoved) Save(entrances);
        return entrances;
    }

    /// <summary>
    /// Who set out while the clock ran ahead sets out now, or he would be away as long. Once the clock gets there it was this one that had
    /// been wrong, and he is where he was. True when the start has moved.
    /// </summary>
    private static bool BelievesTheClock(ExpeditionData? entrance, int index)
    {
        if (entrance is not { isExpediting: true }) return false;
        var (key, now, start) = ($"{Key}{index}Ahead", GameClock.Now, Texts.OfMoment(entrance.expeditionTime));
        var was = UPlayerUtils.GetString(key, "").Split('*') is [var moved, var first] && moved == start ? first : "";
        if (was != "" && now.Since(Texts.ToDate(was)) >= TimeSpan.Zero)
        {
            entrance.expeditionTime = Texts.ToDate(was);
            UPlayerUtils.DeleteKey(key);
            return true;
        }
        if (now.Since(entrance.expeditionTime) >= TimeSpan.Zero) return false;
        entrance.expeditionTime = now;
        UPlayerUtils.Save(key, $"{Texts.OfMoment(now)}*{(was == "" ? start : was)}");
        return true;
    }

    public static void Save(ExpeditionData?[] entrances)
        => UPlayerUtils.Save(Key, string.Concat(entrances.Select((entrance, i) => Write(entrance ?? Idle(AreasOfEntrance[i][0])))));

    /// <summary>Draws anew what no expedition uses.</summary>
    public void DrawAll()
    {
        var entrances = profile.expeditionData;
        for (var i = 0; i < entrances.Length; i++)
        {
            if (entrances[i] is { isExpediting: true }) continue;
            // The first expedition of all is always the same.
            if (i == 0 && profile.guideExpedition == 0)
            {
                entrances[i] = Idle(0);
                continue;
            }
            var free = FreeAreas(entrances, i);
            entrances[i] = Draw(i, free[Dice.Int(0, free.Count)]);
        }
        Save(entrances);
    }

    /// <summary>Draws anew for one entrance, whatever the others hold.</summary>
    public void Draw(int index)
    {
        var entrances = profile.expeditionData;
        entrances[index] = Draw(index, AreasOfEntrance[index][Dice.Int(0, 2)]);
        Save(entrances);
    }

    public ExpeditionAttr? At(int area, int entrance)
        => profile.expeditionArea.ElementAtOrDefault(area)?.expeditionAttrs.ElementAtOrDefault(entrance);

    /// <summary>What the area of an entrance offers there now.</summary>
    public ExpeditionAttr? TermsOf(int entrance) => profile.expeditionData[entrance] is { } now ? At(now.expeditionAreaIndex, entrance) : null;

    /// <summary>The box that was drawn for an entrance, if there is one.</summary>
    public ExpeditionBoxAttr? BoxOf(int entrance) => profile.expeditionData[entrance] is { boxRewardIndex: >= 0 and var drawn } now
        && At(now.expeditionAreaIndex, entrance)?.box.ElementAtOrDefault(drawn) is { isNoBox: false } box ? box.boxAttr : null;

    /// <summary>By the computer's clock; below zero for who is back.</summary>
    public double SecondsLeft(int entrance) => profile.expeditionData[entrance] is { isExpediting: true } now && TermsOf(entrance) is { } terms
        ? terms.expeditionTime * 3600 - Time.Clock.Now.Since(now.expeditionTime).TotalSeconds : 0;

    /// <summary>The cards at the entrance set out. False when there are none, or its box asks for others.</summary>
    public bool Start(int entrance)
    {
        if (ExpeditionCards.Of(entrance) is not { Count: > 0 } cards || !ExpeditionTerms.AreMet(BoxOf(entrance), cards)) return false;
        Change(entrance, now => (now.isExpediting, now.expeditionTime) = (true, Time.Clock.Now));
        if (profile.guideExpedition == 0) profile.guideExpedition = 3;
        profile.CountMission(MissionEveryDay.远征副本);
        return true;
    }

    /// <summary>Back to the entrance, with nothing.</summary>
    public void Stop(int entrance) => Change(entrance, static now => now.isExpediting = false);

    /// <summary>So much sooner back. Who isn't away can't be.</summary>
    public void Hurry(int entrance, int minutes)
    {
        if (profile.expeditionData[entrance] is { isExpediting: true }) Change(entrance, now => now.expeditionTime = now.expeditionTime.AddMinutes(-minutes));
    }

    /// <summary>The cards of an entrance from which nobody has set out go home: a game that was closed there leaves them.</summary>
    public static void CallBackIdle()
    {
        var entrances = Read();
        for (var i = 0; i < entrances.Length; i++)
        {
            if (entrances[i] is not { isExpediting: true }) ExpeditionCards.CallAllBack(i);
        }
    }

    /// <summary>Who is away comes home and is paid for as many places as there are; null when nobody is. Then the entrance shows another area.</summary>
    public ExpeditionHaul? Settle(int entrance, ExpeditionArea[] failed, int places)
    {
        if (profile.expeditionData[entrance] is not { isExpediting: true } now) return null;
        var (chance, area, cards) = (ExpeditionCards.Chance(profile, entrance), now.expeditionAreaIndex, ExpeditionCards.Of(entrance));
        var isSuccess = chance >= ExpeditionFinds.LeastChance;
        var found = (isSuccess ? TermsOf(entrance) : failed.ElementAtOrDefault(area)?.expeditionAttrs.ElementAtOrDefault(entrance))?.rewards ?? [];
        var inBox = isSuccess ? BoxOf(entrance)?.boxRewards ?? [] : [];
        RewardAttr?[] rewards =
        [
            .. found.Select(group => ExpeditionFinds.Draw(group, chance)).Concat(inBox.Select(static group => ExpeditionFinds.Draw(group, null))).Take(places),
        ];
        // Whatever happens while it is paid, it isn't paid twice.
        Draw(entrance);
        ExpeditionCards.CallAllBack(entrance);
        Claims.Give(rewards.OfType<RewardAttr>());
        return new ExpeditionHaul(area, isSuccess, chance, cards, rewards);
    }

    private void Change(int entrance, Action<ExpeditionData> change)
    {
        var entrances = profile.expeditionData;
        if (entrances[entrance] is not { } now) return;
        change(now);
        Save(entrances);
    }

    /// <summary>The areas that no other entrance shows; one that is on its way gives its own free after the time of this one.</summary>
    private List<int> FreeAreas(ExpeditionData?[] entrances, int entrance)
    {
        var free = AreasOfEntrance[entrance].ToList();
        var hours = entrances[entrance] is { } before ? At(before.expeditionAreaIndex, entrance)?.expeditionTime ?? 0 : 0;
        for (var i = 0; i < entrances.Length; i++)
        {
            if (entrances[i] is not { } other) continue;
            var isTaken = other.isExpediting ? Time.Clock.Now.Since(other.expeditionTime).TotalHours < hours : i < entrance;
            if (isTaken) free.Remove(other.expeditionAreaIndex);
        }
        return free;
    }

    private ExpeditionData Draw(int entrance, int area) => new(area, false, default, DrawBox(At(area, entrance)?.box ?? []));

    private static int DrawBox(ExpeditionBox[] boxes)
    {
        if (boxes.Length == 0) return -1;
        var draw = Dice.Unit() + UDataSupport.Instance.ExpeditionBoxAddPercent();
        var found = Array.FindIndex(boxes, box => draw < box.boxRate);
        return found >= 0 ? found : boxes.Length - 1;
    }

    private static ExpeditionData Idle(int area) => new(area, false, default, -1);

    private static string Write(ExpeditionData entrance) => $"{entrance.expeditionAreaIndex}*{(entrance.isExpediting ? 1 : 0)}"
        + $"*{Texts.OfMoment(entrance.expeditionTime)}*{entrance.boxRewardIndex}_";

    private static ExpeditionData ReadEntrance(string text, int index)
    {
        if (text.Split('*') is [var area, var isExpediting, var start, var box, ..] && AreasOfEntrance[index].Contains(Texts.ToInt(area, -1)))
        {
            return new ExpeditionData(Texts.ToInt(area), isExpediting == "1", Texts.ToDate(start), Texts.ToInt(box, -1));
        }
        DravoLog.Error($"unreadable in a save: {text}");
        return Idle(AreasOfEntrance[index][0]);
    }
}
