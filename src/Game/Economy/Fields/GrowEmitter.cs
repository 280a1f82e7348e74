namespace Tidemark.Game;

/// <summary>A field that must be paid again once everything on it is harvested.</summary>
public sealed class GrowEmitter : Component
{
    [Authored] private List<BaseResourceEmitter> _resourceEmitters = [];
    [Authored] private UnlockableByResource _unlockableByResource = null!;

    private readonly HashSet<BaseResourceEmitter> _collected = [];

    protected override void OnEnabled()
    {
        foreach (var plant in _resourceEmitters)
            plant.Collected += OnCollected;
        // What was harvested before the level was loaded counts too.
        foreach (var plant in _resourceEmitters)
        {
            if (GameSaveData.Current.GetEmitterHealth(plant.StaticObjectId, out var health) && health <= 0)
                OnCollected(plant);
        }
    }

    protected override void OnDisabled()
    {
        foreach (var plant in _resourceEmitters)
            plant.Collected -= OnCollected;
    }

    private void OnCollected(BaseResourceEmitter emitter)
    {
        _collected.Add(emitter);
        if (_collected.Count < _resourceEmitters.Count)
            return;
        _collected.Clear();
        // Forgets the harvest, so that the plants are whole when the field is paid again.
        foreach (var plant in _resourceEmitters)
            GameSaveData.Current.RemoveEmitterHealth(plant.StaticObjectId);
        _unlockableByResource.Unpurchase();
    }
}
