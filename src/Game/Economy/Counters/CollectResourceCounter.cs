using System.Numerics;

namespace Tidemark.Game;

/// <summary>The number that rises from whoever has taken something.</summary>
public sealed class CollectResourceCounter : FactoryProduct
{
    private const float RiseHeight = 75;            // units in the second that it is seen
    private const float StartHeight = 2;            // metres over the ground
    private const float Spread = 1;                 // metres to each side, so that many numbers stay readable

    [Authored] private Text _text = null!;
    [Authored] private Image _icon = null!;         // rises with the text
    [Authored] private UIIntTextValue _amountText = null!;
    [Authored] private Color _otherColor = new(0.969f, 0.906f, 0.847f);      // each is something between white and this

    private Vector3 _spawnPoint;

    public int Value { get => _amountText.Value; set => _amountText.Value = value; }

    public static CollectResourceCounter Create(ResourceCollector collector) => Create(collector.Transform.Position);

    public static CollectResourceCounter Create(ResourceCollector collector, int count)
    {
        var counter = Create(collector);
        counter.AddCount(count);
        return counter;
    }

    internal static CollectResourceCounter Create(Vector3 place)
    {
        var counter = (CollectResourceCounter)CollectResourceCounterFactory.Instance.Create();
        counter.Initialize(place);
        return counter;
    }

    public void AddCount(int count) => Value += count;

    /// <summary>Puts the picture of the goods beside the number.</summary>
    public void ShowIcon(ResourceType type) => (_icon.Sprite, _icon.Enabled) = (GameSettings.Instance.GetResourceIcon(type), true);

    protected override void OnLateUpdate() => Place();

    private void Initialize(Vector3 place)
    {
        var random = World.Random;
        _spawnPoint = place + new Vector3(random.Range(-Spread, Spread), random.Range(-Spread, Spread), random.Range(-Spread, Spread));
        _text.Color = Color.Lerp(Color.White, _otherColor, random.Value()) with { A = 0 };
        (Value, _icon.Enabled) = (0, false);
        Place();
        StartRoutine(ShowRoutine());
    }

    private void Place() => Helpers.PlaceWorldToRectPoint(Transform, _spawnPoint + Vector3.UnitY * StartHeight);

    private IEnumerator<Wait> ShowRoutine()
    {
        for (var t = 0f; t < 1; t += World.Clock.DeltaTime)
        {
            _text.Transform.LocalPosition = Vector3.UnitY * RiseHeight * t;
            _text.Color = _text.Color with { A = 1 - MathF.Pow(2, 10 * (t - 1)) };
            _icon.Color = _icon.Color with { A = _text.Color.A };
            yield return Wait.Frame;
        }
        Destroy();
    }
}
