using Newtonsoft.Json;

namespace Tidemark.Game;

// What the player has earned and does not have yet.
public sealed partial class GameSaveData
{
    [JsonProperty] private List<Debt> _debts = [];

    public IReadOnlyList<Debt> Debts => _debts;

    /// <summary>It is his from now on, whatever happens to what he sees of it.</summary>
    /// <returns>The record that stands for it, perhaps together with more of the same.</returns>
    public Debt Owe(Debt debt)
    {
        if (_debts.Find(debt.IsLike) is not { } known)
        {
            _debts.Add(debt);
            return debt;
        }
        known.Amount += debt.Amount;
        return known;
    }

    /// <summary>He has it.</summary>
    public void Settle(Debt debt, int amount = 1)
    {
        debt.Amount -= amount;
        if (debt.Amount <= 0)
            _debts.Remove(debt);
    }
}
