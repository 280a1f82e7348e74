namespace Tidemark.Game;

/// <summary>A sign that says where the hero is about to be carried. The hero can walk on until its bar is full.</summary>
public sealed class WaySign : Component
{
    [Authored] private SceneObject _card = null!;
    [Authored] private Text _name = null!;
    [Authored] private Image _fill = null!;

    private ICarrier _carrier = null!;

    protected override void OnCreated() => _carrier = GetComponent<ICarrier>()!;

    protected override void OnUpdate()
    {
        var visit = Visit.Current;
        var destination = visit.Place == _carrier && visit.Sureness > 0 ? _carrier.Destination : null;
        _card.SetActive(destination is not null);
        if (destination is null)
            return;
        _name.Value = destination;
        _fill.Amount = visit.Sureness;
    }
}
