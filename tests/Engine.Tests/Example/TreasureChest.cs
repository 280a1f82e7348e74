namespace Tidemark.Engine.Tests;

/// <summary>Opens its lid for the first visitor and pays when it is open.</summary>
public sealed class TreasureChest : Component
{
    [Authored] private Transform _lid = null!;
    [Authored] private int _coins = 10;

    private Routine? _opening;

    public event Action<int>? Paid;

    protected internal override void OnTriggerEnter(Collider other) => _opening ??= StartRoutine(Open());

    private IEnumerator<Wait> Open()
    {
        yield return _lid.LocalTurnTo(new(-100, 0, 0), seconds: 0.5f).SetEase(Ease.OutBack).Ended;
        yield return Wait.Seconds(0.25f);
        Paid?.Invoke(_coins);
    }
}
