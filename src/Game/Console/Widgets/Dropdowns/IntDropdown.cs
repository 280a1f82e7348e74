namespace Tidemark.Game;

public sealed class IntDropdown : DropdownBase<IntDropdown, int>;
