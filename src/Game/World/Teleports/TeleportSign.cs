namespace Tidemark.Game;

/// <summary>Says beside a stone where it leads, and fills while the player stays: who has stopped there by chance can still walk on.</summary>
public sealed class TeleportSign : Component
{
    [Authored] private SceneObject _card = null!;
    [Authored] private LocalizedTextModule _way = null!;
    [Authored] private Image _fill = null!;

    private Teleport _stone = null!;

    protected override void OnCreated() => _stone = GetComponent<Teleport>()!;

    protected override void OnUpdate()
    {
        var key = _stone.WayKey;
        _card.SetActive(key is not null);
        if (key is null)
            return;
        _way.Key = key;
        _fill.Amount = _stone.Stay;
    }
}
