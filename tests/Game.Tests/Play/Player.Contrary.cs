namespace Tidemark.Game.Tests;

// A mind of his own: he does whatever else an island offers before he looks at the task card, and leaves rewards lying.
internal sealed partial class Player
{
    private const float LongestDeed = 150;                  // seconds

    /// <summary>What he did without being asked, in order, for the report.</summary>
    public List<string> Deeds { get; } = [];

    /// <summary>Does so many things that nobody has asked for. What cannot be done here he leaves.</summary>
    /// <param name="whim">The source of chance; the same seed leads to the same deeds.</param>
    public void Stray(Random whim, int deeds)
    {
        for (var tries = 0; deeds > 0 && tries < 30; tries++)
        {
            var (name, deed) = Whims[whim.Next(Whims.Length)];
            if (Try(name, () => deed(this, whim)))
                deeds--;
        }
    }

    /// <summary>Does what the present mission asks for, strays with its reward still on the card, and only then takes that.</summary>
    /// <param name="between">What he does meanwhile; it may restart the game.</param>
    public void PlayMissionLate(Action between)
    {
        var id = MissionsManager.Instance!.CurrentMission?.Id ?? throw new StuckException($"There is nothing left to do. {this}");
        var island = Save.LastIslandLocation;
        Perform(id);
        between();
        // On a voyage the reward comes by itself.
        if (Save.WasTutorialCompleted(id))
            return;
        ComeBack(island);
        Perform(id);
        if (MissionsManager.Instance!.GetMission(id) is { WasCompleted: false } done)
            TakeReward(done);
    }

    /// <summary>Returns to the island whose missions he was playing, unless nothing is left to do there.</summary>
    public void ComeBack(string island)
    {
        if (IsAtHome)
            ChangeHouse(goesIn: false);
        bool IsDone() => island != GameSaveData.LevelName && Save.WasIslandCompleted(island) && Location.Instance is { IsIsland: true };
        for (var tries = 0; tries < 3 && Level != island && !IsDone(); tries++)
        {
            try
            {
                if (CaveEnemySet.Instance is { } cave)
                    Cross(cave);
                else if (Location.Instance is { BossZone: true })
                    DefeatKraken();
                else
                    GoTo(island);
            }
            catch (StrayedException)
            {
                // A gate on his way has taken him in.
            }
            Rest(1);
        }
    }

    /// <summary>Closes the game and starts it again, wherever he is.</summary>
    /// <param name="isKilled">The machine goes off, and nobody writes anything any more.</param>
    public bool Quit(bool isKilled = false)
    {
        World.Input.ReleaseAll();
        _isPulling = false;
        if (!isKilled)
            World.ReportPause(true);
        level.Restart(isKilled: isKilled);
        Begin();
        return true;
    }

    /// <returns>Whether it could be done here. It may also end in the middle, as people do.</returns>
    private bool Try(string name, Func<bool> deed)
    {
        var (start, here) = (Time, Level);
        _missionEnd = Time + LongestDeed;
        try
        {
            if (!deed())
                return false;
            Deeds.Add($"{name} ({Time - start:0} s)");
        }
        catch (Exception end) when (end is StuckException or StrayedException)
        {
            Deeds.Add($"{name}, but: {end.Message.Split('\n', ':')[0]}");
        }
        finally
        {
            // He may have been called away in the middle of a step, or of his fall.
            _missionEnd = double.PositiveInfinity;
            World.Input.ReleaseAll();
            _isPulling = false;
            Stand(() => IsHeroThere && Hero.Health.Value > 0, 20);
            TakeOver();
            if (Level != here)
                Deeds.Add($"is in {Level}");
        }
        return true;
    }
}
