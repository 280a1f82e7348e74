namespace Tidemark.Game;

/// <summary>The hero's boat.</summary>
public sealed class PlayerBoat : Singleton<PlayerBoat>
{
    [Authored] private SceneObject _fisher = null!;         // the hero as he stands on it

    public event Action? PlayerGotOnBoat;

    /// <summary>He is on board.</summary>
    public bool Active => _fisher.IsActive;

    public void GetOn()
    {
        _fisher.SetActive(true);
        PlayerGotOnBoat?.Invoke();
    }
}
