namespace Tidemark.Game.Tests;

/// <summary>
/// One game that the <see cref="Monkey"/> and the <see cref="Player"/> play by turns, so that chance meets every part of the road.
/// The monkey barges in at any moment; the player has to get on from whatever he leaves behind.
/// </summary>
internal sealed class Ordeal : IDisposable
{
    private const double LongestLoss = 31;                  // seconds of play that a crash may cost

    private readonly PlayedLevel _level;
    private readonly Random _chance;
    private readonly Monkey _monkey;
    private readonly Player _player;
    private readonly Action<World>? _look;
    private readonly Queue<(double Time, int Experience)> _lately = [];
    private double _playersTurnEnds = double.PositiveInfinity;

    /// <param name="look">Called after each tick.</param>
    public Ordeal(PlayedLevel level, int seed, Action<World>? look = null)
    {
        (_level, _chance, _look) = (level, new Random(seed), look);
        Referee = new Referee(level);
        _monkey = new Monkey(level, seed, Tick);
        _player = new Player(level, world =>
        {
            if (Referee.Time > _playersTurnEnds)
                throw new OperationCanceledException();
            Tick(world);
        });
    }

    public Referee Referee { get; }
    public int Restarts { get; private set; }

    public void Dispose() => Referee.Dispose();

    /// <summary>Lets the player alone take some steps on the road.</summary>
    public void Advance(int steps)
    {
        Recover();
        for (; steps > 0; steps--)
            _player.PlayOn();
    }

    /// <param name="restarts">Whether the game is quit and killed too.</param>
    /// <exception cref="StuckException">The player cannot go on.</exception>
    public void Play(double seconds, bool restarts)
    {
        for (var end = Referee.Time + seconds; Referee.Time < end;)
        {
            _monkey.Play(_chance.Next(1, 20));
            if (restarts && _chance.Next(3) == 0)
            {
                Restart(isKilled: _chance.Next(2) == 0);
                continue;
            }
            Recover();
            PlayUntilDisturbed(_chance.NextDouble() * 20);
        }
        Referee.Look();
    }

    private void PlayUntilDisturbed(double seconds)
    {
        _playersTurnEnds = Referee.Time + seconds;
        try
        {
            while (true)
                _player.PlayOn();
        }
        catch (OperationCanceledException)
        {
            _playersTurnEnds = double.PositiveInfinity;
        }
    }

    private void Recover()
    {
        _monkey.Leave();
        _player.TakeOver();
    }

    private void Restart(bool isKilled)
    {
        Restarts++;
        // Indoors there are none, and the game starts outdoors.
        string[] sites = [.. (IslandMissionsSet.Instance?.Receivers ?? []).Select(site => site.Id)];
        var (before, safe) = (Describe(sites), _lately.Peek().Experience);
        _level.Restart(isKilled: isKilled);
        if (isKilled)
            Referee.Expect(_level.Save.XP >= safe, "A crash has cost more than half a minute.");
        else
            Referee.Expect(Describe(sites) == before, $"A restart has made '{Describe(sites)}' of '{before}'.");
        _lately.Clear();
    }

    private string Describe(string[] sites)
    {
        var save = _level.Save;
        var goods = save.GetResources(ResourceStorage.PlayerStorageName).Where(part => part.Value > 0);
        return $"{save.XP} and {save.PlayerXP} XP, {save.GetMoney()} coins, {string.Concat(goods)}, {sites.Sum(save.GetResourcesTotal)} paid";
    }

    private void Tick(World world)
    {
        world.Tick();
        // A second here is too short for the disk.
        ((FileProvider<GameSaveData>)GameSaveData.DataProvider!).WaitForWriting();
        Referee.Watch();
        _lately.Enqueue((Referee.Time, _level.Save.XP));
        if (_lately.Peek().Time < Referee.Time - LongestLoss)
            _lately.Dequeue();
        _look?.Invoke(world);
    }
}
