namespace Tidemark.Game;

/// <summary>Marks a character or a building that fights the hero, and lists all that are switched on.</summary>
public class Enemy : Component
{
    public static event Action? EnemyCountChanged { add => All.Changed += value; remove => All.Changed -= value; }

    public static IReadOnlyList<Enemy> ActiveEnemies => All.Active;

    private static Herd All => World.Current.State<Herd>();

    protected override void OnEnabled()
    {
        All.Active.Add(this);
        All.Announce();
    }

    protected override void OnDisabled()
    {
        All.Active.Remove(this);
        All.Announce();
    }

    private sealed class Herd
    {
        public event Action? Changed;

        public List<Enemy> Active { get; } = [];

        public void Announce() => Changed?.Invoke();
    }
}
