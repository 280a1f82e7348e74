namespace Tidemark.Game;

/// <summary>The fixed parts of a room, such as its window. No furniture may stand there.</summary>
public sealed class HomeRoomStair : Component
{
    [Authored] private List<Renderer> _renderers = [];
    [Authored] private Material _lightMaterial = null!;
    [Authored] private Material _darkMaterial = null!;
    [Authored] private List<Collider> _colliders = [];          // where no furniture may stand
    [Authored] private List<SceneObject> _lit = [];             // seen once the room is bought, such as fire and sunlight

    private List<Bounds>? _deadZones;

    public IReadOnlyList<Bounds> DeadZones => _deadZones ??= _colliders.ConvertAll(static collider => collider.Bounds);

    public void UpdateView(bool isRoomAvailable)
    {
        foreach (var renderer in _renderers)
            renderer.Materials.Replace(isRoomAvailable ? _lightMaterial : _darkMaterial);
        _lit.ForEach(thing => thing.SetActive(isRoomAvailable));
    }
}
