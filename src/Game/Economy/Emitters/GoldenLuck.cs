namespace Tidemark.Game;

/// <summary>Says what a golden tree or rock is good for, until the hero knows: whoever expects gold in it is disappointed by a heap of stones.</summary>
public sealed class GoldenLuck : Component
{
    private const string Preference = "golden_luck";
    private const int Times = 2;

    [Authored(IsMain = true)] private MessageHandler _message = null!;

    private bool _isTold;                                   // already said for this tree or rock, which breaks in several parts

    public void Tell()
    {
        var times = World.Preferences.GetInt(Preference);
        if (_isTold || times >= Times)
            return;
        _isTold = true;
        World.Preferences.Set(Preference, times + 1);
        _message.ShowMassage(() => _isTold = false);
    }
}
