using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// The number over whoever has taken something. It stays with him and counts on while more of the same comes, and then rises away;
/// other goods get a line of their own.
/// </summary>
public sealed class CollectResourceCounter : FactoryProduct
{
    private const float RiseHeight = 75;            // units, like the next
    private const float LineHeight = 70;
    private const float StartHeight = 2;            // metres over the ground
    private const float CountingTime = 0.6f;        // seconds after the last piece, like the next two
    private const float PopTime = 0.18f;
    private const float LifeTime = 1;
    private const float PopSize = 0.3f;

    [Authored] private Group _face = null!;
    [Authored] private Vector3 _aside;              // units from his head
    [Authored] private Image _icon = null!;
    [Authored] private UIIntTextValue _amountText = null!;

    private List<CollectResourceCounter>? _counting;
    private ResourceCollector? _collector;
    private ResourceType _type;
    private Vector3 _spawnPoint;
    private int _line;
    private float _age;

    public int Value { get => _amountText.Value; set => _amountText.Value = value; }

    public static CollectResourceCounter Create(ResourceCollector collector, ResourceType type, int count)
    {
        var counting = CollectResourceCounterFactory.Instance.Counting;
        var line = 0;
        foreach (var other in counting)
        {
            if (other._collector != collector)
                continue;
            if (other._type == type)
            {
                other.AddCount(count);
                return other;
            }
            if (other._line == line)
                line++;
        }
        var counter = Create(collector.Transform.Position, type);
        (counter._collector, counter._counting, counter._line) = (collector, counting, line);
        counting.Add(counter);
        counting.Sort(static (one, other) => one._line - other._line);
        counter.AddCount(count);
        return counter;
    }

    internal static CollectResourceCounter Create(Vector3 place, ResourceType type)
    {
        var counter = (CollectResourceCounter)CollectResourceCounterFactory.Instance.Create();
        (counter._spawnPoint, counter._type, counter._line, counter._age, counter.Value) = (place, type, 0, 0, 0);
        counter._icon.Sprite = GameSettings.Instance.GetResourceIcon(type);
        counter.Show();
        return counter;
    }

    public void AddCount(int count)
    {
        Value += count;
        _age = 0;
        Show();
    }

    protected override void OnDisabled() => StopCounting();

    protected override void OnLateUpdate()
    {
        _age += World.Clock.DeltaTime;
        if (_age > CountingTime || !_collector.IsAlive())
            StopCounting();
        else
            _spawnPoint = _collector.Transform.Position;
        if (_age < LifeTime)
            Show();
        else
            Destroy();
    }

    private void StopCounting()
    {
        _counting?.Remove(this);
        (_counting, _collector) = (null, null);
    }

    private void Show()
    {
        Helpers.PlaceWorldToRectPoint(Transform, _spawnPoint + Vector3.UnitY * StartHeight);
        var pop = MathF.Max(0, 1 - _age / PopTime);
        var gone = Numbers.Share(CountingTime, LifeTime, _age);
        _face.Transform.LocalPosition = Vector3.UnitY * (LineHeight * _line + RiseHeight * gone) + _aside;
        _face.Transform.LocalScale = new Vector3(1 + PopSize * pop * pop - 0.5f * gone * gone);
        _face.Alpha = 1 - MathF.Pow(gone, 4);
    }
}
